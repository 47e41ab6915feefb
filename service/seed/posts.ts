/*
 * Builds the posts of the seeded world and the likes that point at them. Posts written by hand
 * cover one member's page and the special cases, while `postsOf` generates the bulk from the
 * galleries, and the contest posts are appended last. The generated posts use no randomness: all
 * their values follow from a post's index and its gallery's place, so each run gives the same
 * result. `seededLikes` builds ids with the same `galleryId` as the posts do, which keeps the two
 * in step.
 */
import { halloweenPosts, summerPosts } from './contest_posts';
import { type Gallery, galleries } from './galleries';

/**
 * Only the first five fields are required; an optional one that is left out stays undefined here,
 * and its default is applied by whoever reads the post.
 */
export interface SeededPost {
  /** Fixed, so that links and other seeds can refer to the post. */
  readonly id: string;
  /**
   * A user name from people.ts. The entries of `member` omit it and receive it when the lists are
   * joined.
   */
  readonly author: string;
  /**
   * An age instead of a date, so the posts keep their distance from the present whenever they are
   * seeded. Fractions occur, as in 2.7 for the first post of the second gallery.
   */
  readonly hoursAgo: number;
  readonly prompt: string;
  readonly caption: string;
  /** Portrait by default. */
  readonly size?: readonly [width: number, height: number];
  /** Visible to everybody by default. */
  readonly promptStatus?: 0 | 1 | 2 | 3;
  readonly model?: number;
  /** Likes of people who have no account here. */
  readonly likes?: number;
  readonly isFromPicture?: boolean;
  readonly isStyleTransfer?: boolean;
  /**
   * The id of a theme as text. It is independent of `isFromPicture` and `isStyleTransfer`, which
   * are separate marks.
   */
  readonly themeId?: string;
  /** Names from `characters.ts`. Any other name stands for a deleted character. */
  readonly characters?: readonly string[];
  /**
   * The three pinned posts are 3, 15 and 80 days old with unpinned ones between them, so pinned
   * order and order by time differ.
   */
  readonly isPinned?: boolean;
  /**
   * Independent of `isShadowBanned`: 'nsfw-and-shadow-banned' has both, and other posts have just
   * one of them.
   */
  readonly isNsfw?: boolean;
  readonly isShadowBanned?: boolean;
}

/**
 * Width comes first in these pairs. All the named sizes have about a million pixels, from
 * 1,011,712 here to 1,048,576 for the square.
 */
const PORTRAIT = [832, 1216] as const;
const LANDSCAPE = [1216, 832] as const;
const SQUARE = [1024, 1024] as const;
const TALL = [768, 1344] as const;
/**
 * Portrait fills three of the seven turns, so it is the most frequent size in the galleries.
 */
const SIZES = [PORTRAIT, SQUARE, PORTRAIT, LANDSCAPE, TALL, PORTRAIT, [896, 1152]] as const;
/**
 * Taken by index alone, so the first post of each gallery has status 2 and the sixth has 0. Half
 * of the six turns are 2.
 */
const PROMPT_STATUSES = [2, 1, 2, 3, 2, 0] as const;
const DAY = 24;
/**
 * In hours and without leap days: 8760, which makes 'from-long-ago' 43,800 hours old.
 */
const YEAR = 365 * DAY;

/**
 * Shared by 'hana-spring', 'from-theme' and 'from-theme-winter', so that several authors have a
 * post from the same theme.
 */
const seasons = '1';

const member: readonly Omit<SeededPost, 'author'>[] = [
  {
    id: 'hana-morning',
    hoursAgo: 7,
    likes: 48,
    characters: ['Mio'],
    prompt: 'flower field, morning, pastel',
    caption: 'Mio opened the shop early today. #sky #watercolor',
  },
  {
    id: 'hana-harbour',
    hoursAgo: 30,
    likes: 21,
    size: LANDSCAPE,
    promptStatus: 1,
    prompt: 'harbour, boat, sunset, clouds',
    caption: 'A quiet town, drawn for @sora_no_iro #sky',
  },
  {
    id: 'hana-guitar',
    hoursAgo: 3 * DAY,
    likes: 96,
    isPinned: true,
    characters: ['レン', 'Mio'],
    size: SQUARE,
    prompt: 'rooftop, town, evening',
    caption: '屋上のふたり。 #オリジナル #夕焼け',
  },
  {
    id: 'hana-shadow-banned',
    hoursAgo: 5 * DAY,
    isShadowBanned: true,
    characters: ['Mio'],
    prompt: 'girl, blonde hair, beach, summer',
    caption: 'Too hot to draw. #sea',
  },
  {
    id: 'hana-spring',
    hoursAgo: 8 * DAY,
    likes: 33,
    themeId: seasons,
    prompt: 'girl, pink twintails, cherry blossom, spring',
    caption: 'Spring, by way of a theme. #flowers',
  },
  {
    id: 'hana-removed',
    hoursAgo: 11 * DAY,
    isNsfw: true,
    prompt: 'girl, black hair, red dress, night, room',
    caption: 'After the party.',
  },
  {
    id: 'hana-clouds',
    hoursAgo: 15 * DAY,
    likes: 310,
    isPinned: true,
    size: TALL,
    prompt: 'hills, blue sky, clouds',
    caption: '空を描くのが好きです。 #sky',
  },
  {
    id: 'hana-rain',
    hoursAgo: 22 * DAY,
    likes: 12,
    promptStatus: 0,
    prompt: 'girl, short blue hair, yellow coat, hydrangea, rain',
    caption: '',
  },
  {
    id: 'hana-first',
    hoursAgo: 80 * DAY,
    likes: 154,
    isPinned: true,
    prompt: 'girl, long brown hair, white dress, sea, sunrise, smile',
    caption: 'Hello, everybody! #firstpost #watercolor',
  },
];

/** Posts for special cases, which the everyday ones don't cover. */
const notable: readonly SeededPost[] = [
  {
    id: 'most-liked',
    author: 'mika.moon',
    hoursAgo: 3,
    likes: 12_345,
    characters: ['Luna'],
    prompt: 'moon, night, sea, sparkle',
    caption: 'Luna keeps the light on for you. #moonlight #sky',
  },
  {
    id: 'with-mentions',
    author: 'star_sailor',
    hoursAgo: 5,
    likes: 87,
    size: SQUARE,
    prompt: 'two girls, friends, ship, sea, day, smile',
    caption: 'Crew for the day: @hana_draws and @kaze99. @nobody_here overslept. #adventure',
  },
  {
    id: 'long-caption',
    author: 'forest_letters',
    hoursAgo: 9,
    likes: 204,
    characters: ['Elowen'],
    prompt: 'library, window, morning',
    caption: [
      'Dear reader,',
      'This morning a letter arrived that was posted two hundred years ago. The stamp had taken root, and a small fern was growing out of the address. Elowen watered it before she opened the envelope, as the rules of the library require.',
      'It said only that the weather was fine, that the plums were early, and that the writer would be home before the first snow. We have looked through every register. We think that he made it.',
      'We filed it under P, for plums, and then under H, for home, and in the end we left it on the windowsill, where the fern gets the morning sun. If it is yours, come by any day but Tuesday. Bring a pot.',
      'Yours among the shelves,\nthe Forest',
      '#fantasy #forest #letters',
    ].join('\n\n'),
  },
  {
    id: 'no-caption',
    author: 'zhou_ink',
    hoursAgo: 11,
    likes: 19,
    size: LANDSCAPE,
    prompt: 'mountains, lake, sunrise',
    caption: '',
  },
  {
    id: 'from-picture',
    author: 'neon.alley',
    hoursAgo: 13,
    likes: 41,
    isFromPicture: true,
    prompt: 'girl, short pink hair, glasses, neon city, night',
    caption: 'From a snapshot of my street. #cyberpunk',
  },
  {
    id: 'from-theme',
    author: 'minji_art',
    hoursAgo: 15,
    likes: 66,
    themeId: seasons,
    prompt: 'girl, orange braid, autumn, maple, smile',
    caption: '가을도 좋아요 🍁 #flowers',
  },
  {
    id: 'from-theme-winter',
    author: 'katya_snow',
    hoursAgo: 50,
    likes: 140,
    themeId: seasons,
    prompt: 'girl, silver twintails, red coat, winter, snow',
    caption: 'Моё время года. #winter',
  },
  {
    id: 'style-transfer',
    author: 'tea_and_dragons',
    hoursAgo: 17,
    likes: 29,
    isStyleTransfer: true,
    characters: ['Earl'],
    prompt: 'garden, roses, morning',
    caption: 'In the manner of my grandmother’s teacups. #teatime',
  },
  {
    id: 'many-characters',
    author: 'mika.moon',
    hoursAgo: 19,
    likes: 58,
    size: LANDSCAPE,
    characters: ['Luna', 'Nocturne', 'Selene', 'Umbra', 'Comet', 'Mio'],
    prompt: 'rooftop, night, stars',
    caption: 'Everybody came to see the meteors. #night',
  },
  {
    id: 'shadow-banned',
    author: 'budi.senja',
    hoursAgo: 21,
    likes: 8,
    isShadowBanned: true,
    prompt: 'girl, long black hair, beach, noon',
    caption: 'Panas sekali. #sea #sky',
  },
  {
    id: 'nsfw',
    author: 'neon.alley',
    hoursAgo: 23,
    isNsfw: true,
    characters: ['Vesper', 'Mio'],
    prompt: 'girl, red hair, black dress, neon, night',
    caption: 'After hours. #night #sky',
  },
  {
    id: 'nsfw-and-shadow-banned',
    author: 'kaze99',
    hoursAgo: 25,
    isNsfw: true,
    isShadowBanned: true,
    prompt: 'girl, demon, purple hair, night, castle',
    caption: '深夜の落書き。 #night #sky',
  },
  {
    id: 'of-a-private-account',
    author: 'secret_garden',
    hoursAgo: 4,
    likes: 2,
    prompt: 'girl, flower crown, rose garden, morning',
    caption: 'Only for those who found the gate. #flowers',
  },
  {
    id: '987',
    author: 'velmora_staff',
    hoursAgo: 6 * DAY,
    likes: 987,
    size: LANDSCAPE,
    prompt: 'halloween, castle, lantern, moon',
    caption: 'The Halloween contest opens soon. Sharpen your prompts! 🎃 #halloween',
  },
  {
    id: 'from-long-ago',
    author: 'velmora_staff',
    hoursAgo: 5 * YEAR,
    likes: 3,
    model: 1,
    size: [512, 768],
    promptStatus: 0,
    prompt: 'girl, brown hair, hills, day, smile',
    caption: 'The very first picture. #firstpost',
  },
];

/**
 * `flatMap` hands each gallery's position to `postsOf` as its place. Reordering the galleries thus
 * changes the times, looks, sizes and likes of their posts, but not the ids, which depend on
 * author and number. For the same reason an author can have only one gallery without repeating
 * ids.
 */
export const seededPosts: readonly SeededPost[] = [
  ...member.map((post) => ({ ...post, author: 'hana_draws' })),
  ...notable,
  ...galleries.flatMap(postsOf),
  ...halloweenPosts,
  ...summerPosts,
];

/** The ids of the posts that people like, latest like first. */
export const seededLikes: Readonly<Record<string, readonly string[]>> = {
  hana_draws: [
    'long-caption',
    'shadow-banned',
    ...['sora_no_iro', 'mika.moon', 'minji_art'].flatMap((author) =>
      Array.from({ length: 9 }, (_, index) => galleryId(author, index + 2)),
    ),
  ],
  sora_no_iro: ['hana-harbour', 'hana-clouds'],
  'mika.moon': ['hana-morning', 'hana-guitar'],
};

/**
 * Post 1 is the newest, and the rest spread evenly over 14 days whatever the count is. With place
 * 2 and 12 posts, they are 28 hours apart, from 4.4 to 312.4 hours ago. The place adds 1.7 hours
 * per gallery, so that galleries interleave in time. Likes stay from 0 to 239: index 0 at place 0
 * gives 3 * 5 * 37 = 555, and 555 % 240 = 75.
 */
function postsOf(gallery: Gallery, place: number): SeededPost[] {
  const { author, count, hashtags, looks, casts, scenes } = gallery;
  return Array.from({ length: count }, (_, index) => {
    const [scene, story] = inTurn(scenes, index);
    // How often the scenes have been used up. Stories appear in round 0 only; later captions
    // consist of the hashtags, so that no story is told twice.
    const round = Math.floor(index / scenes.length);
    // Adding the round pairs a returning scene with the next look. With four scenes at place 0,
    // index 1 takes look 1, and index 5 takes the same scene with look 2.
    const look = inTurn(looks, (index % scenes.length) + round + place);
    // `casts` runs parallel to `looks`, and the look's first position picks the characters. An
    // empty look leaves the scene as the whole prompt.
    return {
      id: galleryId(author, index + 1),
      author,
      hoursAgo: 1 + place * 1.7 + (index * 14 * DAY) / count,
      prompt: look === '' ? scene : `${look}, ${scene}`,
      characters: casts?.[looks.indexOf(look)],
      caption: round === 0 ? `${story} ${hashtags}` : hashtags,
      size: inTurn(SIZES, index + place),
      promptStatus: inTurn(PROMPT_STATUSES, index),
      model: inTurn([3, 3, 4, 3, 2], index + place),
      likes: ((index + 3) * (place + 5) * 37) % 240,
    };
  });
}

/**
 * Numbers count from 1: 'mika.moon' and 2 give 'mika-moon-2'. The likes of 'hana_draws' ask for
 * numbers 2 to 10, so those three galleries need at least ten posts each.
 */
function galleryId(author: string, number: number): string {
  // `\W` doesn't match the underscore, which is why it is named as well.
  return `${author.replace(/\W|_/g, '-')}-${number}`;
}

/**
 * Walks a list in a circle: turn 9 of the seven sizes gives the one at index 2. The list must not
 * be empty and the turn must be a whole number from 0 up, or the result is undefined despite its
 * type.
 */
function inTurn<T>(values: readonly T[], turn: number): T {
  return values[turn % values.length] as T;
}
