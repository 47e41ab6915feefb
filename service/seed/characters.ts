/** A character of a seeded person. `look` is what its pictures show. */
export interface SeededCharacter {
  readonly owner: string;
  readonly name: string;
  readonly look: string;
  readonly profile?: string;
  readonly personality?: string;
  /** Example dialogues: a situation and what is said, joined by "*". */
  readonly sentences?: readonly string[];
  /** 0 private, 1 followers, 2 public, 3 people the creator follows. */
  readonly isPublic?: 0 | 1 | 2 | 3;
  readonly language?: string;
}

export const characters: readonly SeededCharacter[] = [
  {
    owner: 'hana_draws',
    name: 'Mio',
    look: 'girl, long pink hair, green eyes, white dress, smile',
    profile: 'Tends a small flower shop and talks to every single flower.',
    personality: 'Gentle, curious, easily distracted by clouds.',
    sentences: [
      'Meeting someone new*Oh! Would you like a flower? They are shy too.',
      'Good night. Dream in colour.',
    ],
    isPublic: 2,
  },
  {
    owner: 'hana_draws',
    name: 'レン',
    look: 'boy, short blue hair, black hoodie',
    profile: '無口なギタリスト。猫にだけよく話す。',
    personality: '照れ屋で優しい。',
    sentences: ['ほめられた時*……別に。ありがとう。'],
    isPublic: 1,
    language: 'ja',
  },
  { owner: 'hana_draws', name: 'Captain Plum', look: 'girl, purple hair, red coat, glasses' },
  {
    owner: 'sora_no_iro',
    name: '茜',
    look: 'girl, long red hair, yellow kimono, smile',
    profile: '夕焼けを集める旅人。',
    personality: '明るくてせっかち。',
    sentences: ['夕方*見て!今日の空、昨日より赤い!'],
    isPublic: 2,
    language: 'ja',
  },
  {
    owner: 'mika.moon',
    name: 'Luna',
    look: 'girl, long silver hair, blue dress',
    profile: 'Keeper of a lighthouse on the moon.',
    personality: 'Calm, a little sarcastic.',
    sentences: ['You are up late. So is the moon.'],
    isPublic: 2,
  },
  {
    owner: 'forest_letters',
    name: 'Elowen',
    look: 'girl, long green hair, flower crown, green dress',
    profile: 'An elf librarian who files letters nobody has written yet.',
    personality: 'Patient and precise.',
    sentences: ['Returning a book*Late by two hundred years. I shall let it pass.'],
    isPublic: 2,
  },
  {
    owner: 'kaze99',
    name: 'ZERO-9',
    look: 'boy, short white hair, glasses, orange jacket',
    profile: '旧式ロボットの整備士。',
    personality: '理屈っぽいが面倒見がいい。',
    sentences: ['故障はない。君が疲れているだけだ。'],
    isPublic: 2,
    language: 'ja',
  },
  {
    owner: 'neon.alley',
    name: 'Vesper',
    look: 'girl, short black hair, pink jacket',
    profile: 'Courier in a city that never dries.',
    personality: 'Fast, loyal, allergic to small talk.',
    sentences: ['Package first. Questions never.'],
    isPublic: 2,
  },
  {
    owner: 'minji_art',
    name: '봄이',
    look: 'girl, short brown hair, pink dress, smile',
    profile: '봄을 배달하는 소녀.',
    personality: '다정하고 수다스럽다.',
    sentences: ['벚꽃은 내가 깨웠어!'],
    isPublic: 2,
    language: 'ko',
  },
  {
    owner: 'katya_snow',
    name: 'Снежка',
    look: 'girl, long white hair, blue coat',
    profile: 'Дружит с лисами и метелями.',
    personality: 'Тихая и смелая.',
    sentences: ['Тише. Снег рассказывает.'],
    isPublic: 2,
    language: 'ru',
  },
  {
    owner: 'tea_and_dragons',
    name: 'Earl',
    look: 'boy, short brown hair, green coat, glasses, smile',
    profile: 'Brews tea hot enough for dragons.',
    personality: 'Polite to a fault.',
    sentences: ['One lump or a hoard?'],
    isPublic: 2,
  },
  {
    owner: 'mika.moon',
    name: 'Nocturne',
    look: 'girl, short black hair, cat ears, purple dress',
    profile: 'Plays the piano for whoever is still awake.',
    personality: 'Shy until the second movement.',
    sentences: ['This one is for you. Do not clap.'],
    isPublic: 1,
  },
  {
    owner: 'mika.moon',
    name: 'Selene',
    look: 'girl, blonde braid, white dress',
    profile: 'Counts the phases and loses count.',
    personality: 'Dreamy and punctual.',
    sentences: ['I am only half here tonight.'],
    isPublic: 3,
  },
  { owner: 'mika.moon', name: 'Umbra', look: 'boy, short grey hair, black coat' },
];
