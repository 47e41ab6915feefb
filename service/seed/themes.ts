import {
  accessory,
  type Card,
  companion,
  framing,
  freeWords,
  hat,
  light,
  mood,
  outfit,
  place,
  prop,
  season,
} from './theme_cards';

export interface Theme {
  readonly id: string;
  readonly name: string;
  readonly author: string;
  readonly category: 'All' | 'Male' | 'Female' | null;
  /** The words that every picture of the theme is made from, and those that only its cover adds. */
  readonly words: string;
  readonly cover: string;
  readonly cards: readonly Card[];
  /** In diamonds. */
  readonly price: number;
  readonly modelIds: readonly number[];
  readonly hasCharacter: boolean;
  /** Null if people can choose it. */
  readonly beautyScope: number | null;
  /** Saves by people without an account here. */
  readonly outsideSaves: number;
}

type Idea = readonly [name: string, words: string, cover: string, rest?: Partial<Theme>];

const female = { category: 'Female' } as const;
const male = { category: 'Male' } as const;
const byStaff = { author: 'velmora_staff' } as const;
const landscape = {
  hasCharacter: false,
  category: null,
  cards: [place, light, freeWords],
} as const;
const placed = [outfit, place, freeWords];

/** The client has five tutorial scripts, which need exactly these cards in this order. */
const tutorials: readonly Idea[] = [
  [
    'Botanical Art / ボタニカルアート',
    'flower crown',
    'girl, green braid, garden, morning',
    { cards: placed },
  ],
  [
    'Coloured Pencil / 色えんぴつ',
    'pastel',
    'girl, pink bob, beret, hills',
    { cards: [mood, place, freeWords] },
  ],
  [
    'Into the Forest / 森の中へ',
    'forest',
    'elf girl, silver hair, fireflies',
    { cards: [outfit, mood, hat, light, framing, freeWords] },
  ],
  [
    'Little Ghost / ちいさなおばけ',
    'halloween',
    'witch girl, purple hair, castle',
    { cards: [outfit, mood, place, freeWords] },
  ],
  [
    'Cosy Sweater / ぬくぬくセーター',
    'sweater',
    'girl, brown bun, glasses, room',
    { cards: [mood, accessory, hat, framing, season, place, light, freeWords] },
  ],
];

const ideas: readonly Idea[] = [
  [
    'A Girl of the Four Seasons / 四季の少女',
    '',
    'girl, pink twintails, cherry blossom, spring',
    { ...female, outsideSaves: 12_345, cards: [season, accessory, companion, light, freeWords] },
  ],
  [
    'Summer Festival / 夏祭り',
    'yukata, fireworks, night, river',
    'girl, black bun',
    { cards: [mood, accessory, companion, freeWords] },
  ],
  [
    'Porcelain Portrait / 陶器の肖像',
    'portrait',
    'girl, white wavy hair, blue dress, plain background',
    { ...female, beautyScope: 0.1, price: 12, cards: placed },
  ],
  [
    'Old Picture Book / むかしの絵本',
    'castle',
    'prince boy, blond hair, morning',
    { modelIds: [], price: 6 },
  ],
  ['Postcard Landscapes / 絵はがきの風景', '', 'mountains, sunset, clouds', landscape],
  [
    'Knight of the Dawn / 暁の騎士',
    'knight, castle, dawn',
    'boy, silver hair',
    { ...male, cards: [mood, framing, prop, hat] },
  ],
  [
    'Quick Sketch / さっとスケッチ',
    '',
    'boy, messy orange hair, hoodie, town',
    { modelIds: [4], price: 4, cards: placed },
  ],
  ...tutorials.map(
    ([name, words, cover, rest]): Idea => [name, words, cover, { ...byStaff, ...rest }],
  ),
  ['Neon Alley / ネオン横丁', 'neon, city', 'girl, teal bob, headphones'],
  ['Mermaid Lagoon / 人魚の入り江', 'underwater, coral', 'girl, long blue hair', female],
  ['Stargazer / 星を見る人', 'galaxy', 'boy, navy hair, coat'],
  ['Rainy Window / 雨の窓辺', 'rain, window', 'girl, black bob, calm'],
  ['Sunflower Days / ひまわりの日々', 'sunflower field', 'girl, blond braids, straw hat, blue sky'],
  ['Library Hours / 図書室の時間', 'library', 'boy, brown hair, glasses', male],
  ['Desert Caravan / 砂漠の隊商', 'desert', 'girl, tan, white ponytail, cloak, sunset'],
  ['Snow Princess / 雪の姫', 'snow, crown', 'girl, long silver hair, white dress, aurora', female],
  ['Fox Shrine / きつねの社', 'shrine, fox ears', 'girl, orange hair, red kimono, dusk'],
  ['Rooftop Sunset / 屋上の夕焼け', 'rooftop, sunset', 'boy, black hair, jacket', male],
  ['Angel on Leave / 休暇中の天使', 'angel', 'girl, blond wavy hair, beach, morning'],
  ['Little Devil / 小悪魔', 'devil', 'girl, red twintails, wink, night, town', female],
  ['Harbour Morning / 港の朝', 'harbour', 'boy, blue hair, sailor uniform, morning'],
  ['Apprentice Witch / 見習い魔女', 'witch', 'girl, lilac braids, moon', female],
  ['Cat Café / ねこカフェ', 'cafe', 'cat girl, grey bob, pink hoodie'],
  ['Last Train Home / 終電', 'station, midnight', 'boy, messy grey hair, scarf', male],
  ['Tulip Picnic / チューリップの丘', 'tulip', 'girl, orange double bun, yellow dress'],
  ['Pirate Crew / 海賊団', 'pirate, ship', 'boy, spiky red hair, coat, storm', male],
  ['Moon Rabbit / 月のうさぎ', 'moon', 'bunny girl, white hair, red eyes, hills'],
  ['Autumn Walk / 秋の散歩道', 'autumn, maple', 'girl, brown ponytail, beret'],
  ['Fairy Ring / 妖精の輪', 'fairy', 'girl, mint pixie, flower crown, dreamy', female],
  ['Wizard’s Tower / 魔法使いの塔', 'wizard, castle', 'long white hair, stars', male],
  ['Beach Day / 海びらき', 'beach', 'girl, tan, pink side ponytail, blue sky, laughing'],
  ['Winter Market / 冬のマーケット', 'town, snow, scarf', 'girl, red bob, green coat, evening'],
  [
    'Idol Debut / アイドルデビュー',
    'idol, ribbon, neon',
    'girl, purple twintails, singing',
    female,
  ],
  ['Mountain Guide / 山の案内人', 'mountains', 'boy, dark skin, curly hair, sunrise', male],
  ['Hydrangea Rain / あじさいと雨', 'hydrangea, rain', 'girl, sky blue bob, yellow coat'],
  ['Vampire Ball / 吸血鬼の舞踏会', 'vampire, palace, night', 'girl, long black hair, red dress'],
  [
    'Night Skies / 夜空コレクション',
    'stars',
    'lake, aurora',
    { ...landscape, cards: [place, freeWords] },
  ],
  ['Tea Time / お茶の時間', 'garden', 'girl, blond curly hair, maid, happy'],
  ['Dragon Child / 竜の子', 'horns, cliff', 'boy, green hair, sunset'],
  ['First Day of School / 入学式', 'cherry blossom', 'girl, navy braids, school uniform'],
];

const authors = ['velmora_staff', 'sora_no_iro', 'mika.moon', 'hana_draws', 'forest_letters'];
const usualCards = [
  [outfit, mood, freeWords],
  [mood, accessory, companion, framing, freeWords],
  [outfit, light, freeWords],
];

/** Oldest first. */
export const themes: readonly Theme[] = ideas.map(([name, words, cover, rest], index) => ({
  id: String(index + 1),
  name,
  author: authors[index % authors.length] as string,
  category: 'All',
  words,
  cover,
  cards: usualCards[index % usualCards.length] as readonly Card[],
  price: 8,
  modelIds: [3, 4, 2],
  hasCharacter: true,
  beautyScope: null,
  outsideSaves: Math.round(4000 / (index + 1)),
  ...rest,
}));

export const tutorialThemeIds = themes
  .filter((theme) => tutorials.some(([name]) => name === theme.name))
  .map(({ id }) => id);

/** By user name, latest first. */
export const seededSaves: Readonly<Record<string, readonly string[]>> = {
  hana_draws: ['13', '2', '21'],
};

export function themeWithId(id: string | undefined): Theme | undefined {
  return themes.find((theme) => theme.id === id);
}
