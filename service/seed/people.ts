/** Everybody in the seeded world. Other seeds refer to them by user name. */
export interface SeededPerson {
  /**
   * The key by which posts, follows, purses and notices name a person, so a rename has to be
   * repeated in each of those seeds. Dots and underscores both occur, as in 'mika.moon' and
   * 'sora_no_iro'.
   */
  readonly username: string;
  /**
   * The name on display, in any script. It may be empty, as it is for 'yume_kumo', so a reader of
   * this field can't count on having something to show.
   */
  readonly name: string;
  readonly email: string;
  readonly bio: string;
  readonly isStaff?: boolean;
  readonly isSubscriber?: boolean;
  /**
   * The month counts from 1, as [1993, 12, 1] shows. The Date constructor counts months from 0, so
   * passing these numbers on unchanged would turn that day into 1 January 1994.
   */
  readonly birthday?: readonly [year: number, month: number, day: number];
  /**
   * A two-letter code. It is left out for people such as 'hana_draws', whose bio mixes two
   * languages.
   */
  readonly language?: string;
  readonly link?: string;
  /** 90 by default. */
  readonly joinedDaysAgo?: number;
  /** True by default. */
  readonly hasPicture?: boolean;
}

/**
 * One password kept apart from the records, since SeededPerson has no field for it.
 */
export const DEMO_PASSWORD = 'velmora-demo';

/** These share their first letters, and are more than a list of suggestions shows. */
const dreamers = [
  ['yume_aoi', 'Aoi', 'Blue hour, every day. #sky'],
  ['yume_biscuit', 'Biscuit', 'Bakeries at dawn, and the cats who run them.'],
  ['yume_cosmos', 'コスモス', '秋の花と女の子。'],
  ['yume_drift', 'Drift', 'Lighthouses. Learning from @sora_no_iro'],
  ['yume_ember', 'Ember', 'Campfires and long roads.'],
  ['yume_fuwari', 'ふわり', 'ふわふわしたものが好き。'],
  ['yume_garnet', 'Garnet', 'Knights who would rather be gardening.'],
  ['yume_hotaru', '蛍', '夏の夜を集めています。'],
  ['yume_iris', 'Iris van der Meer-Takahashi of the Northern Isles', 'Long names, small pictures.'],
  ['yume_juno', 'Juno', 'Planets with weather.'],
  ['yume_kumo', '', ''],
  ['yume_lurker', 'Just Looking', ''],
] as const;

/**
 * The dreamers are spread in with shared values, and only 'yume_lurker' among them has no picture.
 * Their order matters beyond this list: relations.ts gives them people to follow by their position
 * among the names that start with 'yume_'. A new name in the middle would therefore swap whom the
 * later ones follow.
 */
export const people: readonly SeededPerson[] = [
  {
    username: 'hana_draws',
    name: 'Hana',
    email: 'member@example.com',
    bio: 'Watercolour skies and quiet towns. 空を描くのが好きです。 #sky #watercolor',
    birthday: [1998, 4, 12],
    link: 'https://example.com/hana',
    isSubscriber: true,
  },
  {
    username: 'newcomer',
    name: 'Newcomer',
    email: 'new@example.com',
    bio: '',
    birthday: [2000, 1, 1],
    joinedDaysAgo: 0,
    hasPicture: false,
  },
  {
    username: 'velmora_staff',
    name: 'Velmora Staff',
    email: 'staff@example.com',
    bio: 'We keep the lights on.',
    isStaff: true,
    birthday: [1990, 1, 1],
  },
  {
    username: 'sora_no_iro',
    name: '空の色',
    email: 'sora@example.com',
    bio: '毎日一枚、夕焼けを描いています。',
    language: 'ja',
    birthday: [1995, 8, 3],
  },
  {
    username: 'mika.moon',
    name: 'Mika 🌙',
    email: 'mika@example.com',
    bio: 'Night scenes, moonlight, cats. Commissions closed.',
    birthday: [2001, 11, 20],
  },
  {
    username: 'forest_letters',
    name: 'Letters from the Forest',
    email: 'forest@example.com',
    bio: 'Elves, moss and old libraries.',
    birthday: [1989, 6, 30],
  },
  {
    username: 'kaze99',
    name: '風',
    email: 'kaze@example.com',
    bio: 'ロボットと少女。お題は #mecha が多め。',
    language: 'ja',
    birthday: [2003, 2, 9],
  },
  {
    username: 'neon.alley',
    name: 'Neon Alley',
    email: 'neon@example.com',
    bio: 'Cyberpunk back streets, always raining.',
    birthday: [1993, 12, 1],
  },
  {
    username: 'minji_art',
    name: '민지',
    email: 'minji@example.com',
    bio: '꽃과 봄을 그려요 🌸',
    language: 'ko',
    birthday: [1999, 3, 21],
  },
  {
    username: 'zhou_ink',
    name: '周墨',
    email: 'zhou@example.com',
    bio: '山水与少年。',
    language: 'zh',
    birthday: [1991, 9, 9],
  },
  {
    username: 'katya_snow',
    name: 'Катя',
    email: 'katya@example.com',
    bio: 'Зима, лисы и северное сияние.',
    language: 'ru',
    birthday: [1997, 1, 15],
  },
  {
    username: 'budi.senja',
    name: 'Budi',
    email: 'budi@example.com',
    bio: 'Laut dan senja.',
    language: 'id',
    birthday: [2000, 5, 5],
  },
  {
    username: 'tea_and_dragons',
    name: 'Tea & Dragons',
    email: 'tea@example.com',
    bio: 'Small dragons in large teacups.',
    birthday: [1986, 10, 17],
  },
  {
    username: 'star_sailor',
    name: 'Star Sailor',
    email: 'sailor@example.com',
    bio: 'Ships that fly. Clouds that sing.',
    birthday: [2002, 7, 7],
  },
  {
    username: 'secret_garden',
    name: 'Secret Garden',
    email: 'private@example.com',
    bio: 'Sketches for friends only. Knock first. 🌿',
    birthday: [1996, 5, 23],
  },
  {
    username: 'loud_lantern',
    name: 'Loud Lantern',
    email: 'restricted@example.com',
    bio: '',
    birthday: [1994, 2, 14],
  },
  ...dreamers.map(
    ([username, name, bio]): SeededPerson => ({
      username,
      name,
      bio,
      email: `${username}@example.com`,
      birthday: [2000, 3, 3],
      hasPicture: username !== 'yume_lurker',
    }),
  ),
  {
    username: 'iron_gate',
    name: 'Iron Gate',
    email: 'gate@example.com',
    bio: 'Walls, towers, and no visitors.',
    birthday: [1990, 11, 9],
  },
];
