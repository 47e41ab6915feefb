/** Strong words are refused everywhere; weak ones may be used once their writer says so. */
export const strongWords = ['nude', 'naked', 'nsfw', 'gore', 'blood', 'corpse', 'drugs'] as const;
export const weakWords = ['bikini', 'swimsuit', 'lingerie', 'gun', 'cigarette', 'wine'] as const;
