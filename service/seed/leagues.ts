/** The first level of each league. Ids count from 1, in this order. */
export const firstLevelsOfLeagues = [1, 5, 10, 20, 30, 40, 50, 60, 80] as const;

/** The levels of people with posts, chosen so that every league has pictures. */
export const seededLevels: Readonly<Record<string, number>> = {
  'budi.senja': 3,
  star_sailor: 4,
  tea_and_dragons: 7,
  katya_snow: 14,
  forest_letters: 17,
  zhou_ink: 26,
  minji_art: 33,
  kaze99: 45,
  'neon.alley': 52,
  'mika.moon': 68,
  sora_no_iro: 84,
};
