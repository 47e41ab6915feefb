/** Strong words are always refused. Weak ones are accepted once their writer has confirmed them. */
export const strongWords = ['nude', 'naked', 'nsfw', 'gore', 'blood', 'corpse', 'drugs'] as const;
export const weakWords = ['bikini', 'swimsuit', 'lingerie', 'gun', 'cigarette', 'wine'] as const;
