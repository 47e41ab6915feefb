/*
 * Builds the posts that were entered in two contests, one running and one over. The first set
 * steps through short lists of authors, costumes, scenes and sizes at the same time, the second
 * comes from four written prompts. `contests.ts` takes the ids of the first set from here but
 * spells out those of the second, so the `summer-sky-` ids have to be changed in both places.
 */
import type { SeededPost } from './posts';

const DAY = 24;

/**
 * Needs at least four names, since the summer posts index this list without wrapping around.
 */
const authors = [
  'yume_biscuit',
  'yume_drift',
  'yume_ember',
  'yume_fuwari',
  'yume_garnet',
  'yume_hotaru',
  'yume_iris',
  'yume_juno',
];

const costumes = [
  ['girl, witch, long orange hair, black dress, smile', 'The broom is only borrowed.'],
  ['boy, vampire, short white hair, red eyes, cape', 'Up since sunset.'],
  ['girl, black cat ears, black bob, yellow eyes', 'お菓子をくれなきゃ、ひっかくよ🐈‍⬛'],
  ['girl, devil, pink twintails, red dress, wink', 'Trick first, treat later.'],
  ['boy, wizard, purple hair, glasses', 'One spell left, and it turns things into pumpkins.'],
  ['girl, angel, long blonde hair, white dress', '今夜だけは、いい子にしてる。'],
  ['girl, fox ears, silver hair, kimono', '狐の嫁入り、ハロウィン版。'],
] as const;

/**
 * Five scenes and seven costumes share no factor, so a pair would return only after 35 posts and
 * the 30 prompts all differ. The eighth post has the first costume again, but the third scene.
 */
const scenes = [
  'castle, moon, night',
  'town, lantern, dusk',
  'autumn, maple, sunset',
  'forest, fireflies, night',
  'hills, twilight, stars',
];

const sizes = [
  [832, 1216],
  [1024, 1024],
  [896, 1152],
] as const;

/** The entries of the running contest: `halloween-1` to `halloween-30`, newest first. */
export const halloweenPosts: readonly SeededPost[] = Array.from({ length: 30 }, (_, index) => {
  const [costume, story] = costumes[index % costumes.length]!;
  return {
    id: `halloween-${index + 1}`,
    author: authors[index % authors.length]!,
    hoursAgo: 9 + index * 3.5,
    prompt: `${costume}, ${scenes[index % scenes.length]}`,
    caption: index < costumes.length ? `${story} #halloween` : '#halloween',
    size: sizes[index % sizes.length],
    likes: (index * 29) % 40,
    isShadowBanned: index === 3,
  };
});

/** The entries of the past contest. */
export const summerPosts: readonly SeededPost[] = [
  'girl, straw hat, white dress, sunflower field, blue sky',
  'sea, clouds, summer, day',
  'girl, black ponytail, yukata, fireworks, night',
  'hills, sunrise, clouds',
].map((prompt, index) => ({
  id: `summer-sky-${index + 1}`,
  author: authors[index]!,
  hoursAgo: (70 + index * 4) * DAY,
  prompt,
  caption: '#summersky',
}));
