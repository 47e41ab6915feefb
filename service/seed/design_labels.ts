/*
 * Defines the options for designing a character as tables from option name to translated label,
 * one table for each feature of the figure. The names come from the figure's own types, so the
 * compiler demands a label for every name and rejects unknown ones. `design_options.ts` walks the
 * tables in written order and derives ids and positions from it. Inserting or moving a row
 * therefore renumbers the options after it, in later tables too.
 */
import type * as Figure from '../../assets_src/figure/look';

/** An option's label in three languages, and its gender if it is for one only. */
export type Label = readonly [en: string, ja: string, ru: string, gender?: Figure.Gender];

/** The order matters: options are shown in it, and clients choose defaults by position. */
export type Labels<Name extends string> = Readonly<Record<Name, Label>>;

/**
 * Used twice, once for each gender, which is why no label names one: the gender comes from the
 * tab. The three rows become six options, with ids 1 to 3 for female and 4 to 6 for male.
 */
export const ages: Labels<Figure.Age> = {
  youthful: ['Youthful', '若め', 'Юный'],
  adult: ['Adult', '大人', 'Взрослый'],
  mature: ['Mature', '大人びた', 'Зрелый'],
};

/**
 * Only the first row is limited to a gender. The first one that is open to both is `swept`, at
 * position 1.
 */
export const bangs: Labels<Figure.Bangs> = {
  straight: ['Blunt', 'ぱっつん', 'Прямая', 'female'],
  swept: ['Side-swept', '流し前髪', 'Косая'],
  soft: ['Soft', 'ふんわり', 'Мягкая'],
  parted: ['Parted', 'センター分け', 'На пробор'],
  choppy: ['Choppy', 'ギザギザ', 'Рваная'],
  open: ['Swept back', 'かき上げ', 'Назад'],
};

/**
 * The first of three tables that fill the category `HAIR_STYLE`. Their names must differ from each
 * other, as the exported labels are keyed by category and name, without the tab.
 */
export const longCuts: Labels<Figure.LongCut> = {
  long: ['Straight', 'ストレート', 'Прямые', 'female'],
  wavy: ['Wavy', 'ウェーブ', 'Волны', 'female'],
  twintails: ['Twintails', 'ツインテール', 'Два хвоста', 'female'],
  braids: ['Twin braids', 'おさげ', 'Две косы', 'female'],
  ponytail: ['Ponytail', 'ポニーテール', 'Хвост'],
  layered: ['Layered', 'レイヤー', 'Каскад'],
  lowTail: ['Low tail', 'ひとつ結び', 'Низкий хвост', 'male'],
};

/**
 * Positions run on from the long cuts: those take 0 to 6, so `bob` is at 7 and `topknot` at 12.
 */
export const mediumCuts: Labels<Figure.MediumCut> = {
  bob: ['Bob', 'ボブ', 'Каре', 'female'],
  buns: ['Double buns', 'ふたつお団子', 'Два пучка', 'female'],
  sideTail: ['Side tail', 'サイドテール', 'Хвост сбоку', 'female'],
  wolf: ['Wolf cut', 'ウルフ', 'Маллет'],
  curls: ['Curls', 'カール', 'Кудри'],
  topknot: ['Topknot', 'お団子', 'Пучок'],
};

/**
 * Takes positions 13 to 17, the last of the hair styles. The male-only rows come first here,
 * whereas the longer cuts begin with female-only ones.
 */
export const shortCuts: Labels<Figure.ShortCut> = {
  short: ['Short', 'ショート', 'Короткая', 'male'],
  spiky: ['Spiky', 'ツンツン', 'Ёжик', 'male'],
  pixie: ['Pixie', 'ピクシー', 'Пикси', 'female'],
  tousled: ['Tousled', 'くせ毛', 'Небрежная'],
  round: ['Rounded', 'マッシュ', 'Шапочка'],
};

/**
 * A design can have up to two of these, so each option carries its name in a list of one.
 */
export const hairPoints: Labels<Figure.HairPoint> = {
  cowlick: ['Cowlick', 'アホ毛', 'Вихор'],
  antennae: ['Antenna hair', '触角', 'Антенки'],
  sidelocks: ['Long sidelocks', '長いもみあげ', 'Пряди у лица'],
  sideBraid: ['Side braid', 'サイドの三つ編み', 'Косичка сбоку'],
  flicks: ['Flicks', '外ハネ', 'Завитки'],
  gloss: ['Glossy', 'つやつや', 'Блеск'],
};

/**
 * Used five times: for single colours, three kinds of two-tone hair and multicoloured hair. One
 * more row would therefore add five options, and the first eye colour would move from id 112 to
 * 117.
 */
export const hairColors: Labels<Figure.HairColor> = {
  violet: ['Violet', '紫', 'Фиолетовый'],
  black: ['Black', '黒', 'Чёрный'],
  cocoa: ['Brown', '茶', 'Каштановый'],
  honey: ['Blonde', '金', 'Блонд'],
  rose: ['Pink', 'ピンク', 'Розовый'],
  silver: ['Silver', '銀', 'Серебристый'],
  sky: ['Blue', '青', 'Голубой'],
  scarlet: ['Red', '赤', 'Красный'],
  peach: ['Orange', 'オレンジ', 'Рыжий'],
  teal: ['Teal', '青緑', 'Бирюзовый'],
  night: ['Navy', '紺', 'Синий'],
  moss: ['Green', '緑', 'Зелёный'],
  lilac: ['Lavender', 'ラベンダー', 'Лавандовый'],
  ash: ['Ash', 'アッシュ', 'Пепельный'],
  snow: ['White', '白', 'Белый'],
};

/**
 * Used for both plain and odd eyes. `amber` is thus offered twice, at positions 0 and 10 of its
 * category, with the same label.
 */
export const eyeColors: Labels<Figure.EyeColor> = {
  amber: ['Amber', '琥珀', 'Янтарные'],
  blue: ['Blue', '青', 'Синие'],
  green: ['Green', '緑', 'Зелёные'],
  violet: ['Violet', '紫', 'Фиолетовые'],
  rose: ['Pink', 'ピンク', 'Розовые'],
  brown: ['Brown', '茶', 'Карие'],
  red: ['Red', '赤', 'Красные'],
  aqua: ['Aqua', '水色', 'Голубые'],
  gold: ['Gold', '金', 'Золотые'],
  grey: ['Grey', 'グレー', 'Серые'],
};

/**
 * `round` is also the name of a short cut. That is no clash, because names only have to be unique
 * within a category.
 */
export const eyeShapes: Labels<Figure.EyeShape> = {
  round: ['Round', '丸目', 'Круглые'],
  upturned: ['Upturned', 'つり目', 'Раскосые'],
  droopy: ['Droopy', 'たれ目', 'Грустные'],
  narrow: ['Narrow', '切れ長', 'Узкие'],
  sleepy: ['Sleepy', 'ジト目', 'Сонные'],
  wide: ['Wide', 'ぱっちり', 'Большие'],
};

export const eyeMarks: Labels<Figure.EyeMark> = {
  glasses: ['Round glasses', '丸メガネ', 'Круглые очки'],
  squareGlasses: ['Square glasses', '四角メガネ', 'Строгие очки'],
  eyepatch: ['Eyepatch', '眼帯', 'Повязка'],
  stars: ['Star pupils', '星の瞳', 'Звёздочки'],
  hearts: ['Heart pupils', 'ハートの瞳', 'Сердечки'],
  eyeshadow: ['Eye shadow', 'アイシャドウ', 'Тени'],
};

/**
 * Exactly one has to be chosen, so ordinary ears need a row of their own.
 */
export const ears: Labels<Figure.Ears> = {
  human: ['Human', '人の耳', 'Обычные'],
  elf: ['Elf', 'エルフ耳', 'Эльфийские'],
  cat: ['Cat', '猫耳', 'Кошачьи'],
  fox: ['Fox', '狐耳', 'Лисьи'],
  rabbit: ['Rabbit', 'うさ耳', 'Заячьи'],
  bear: ['Bear', 'くま耳', 'Медвежьи'],
};

/**
 * The labels name no gender. What lets a design go without this feature is the category's minimum
 * of 0.
 */
export const busts: Labels<Figure.Bust> = {
  small: ['Small', '小さめ', 'Маленькая'],
  medium: ['Medium', 'ふつう', 'Средняя'],
  large: ['Large', '大きめ', 'Большая'],
};

export const builds: Labels<Figure.Build> = {
  slim: ['Slim', '細身', 'Стройное'],
  average: ['Average', 'ふつう', 'Обычное'],
  athletic: ['Athletic', 'がっしり', 'Спортивное'],
  plump: ['Plump', 'ぽっちゃり', 'Полное'],
};

export const skins: Labels<Figure.Skin> = {
  light: ['Light', '明るめ', 'Светлая'],
  pale: ['Pale', '色白', 'Бледная'],
  warm: ['Warm', 'ナチュラル', 'Тёплая'],
  tan: ['Tan', '小麦色', 'Загорелая'],
  deep: ['Deep', '褐色', 'Тёмная'],
};

export const charms: Labels<Figure.Charm> = {
  freckles: ['Freckles', 'そばかす', 'Веснушки'],
  eyeMole: ['Mole by the eye', '泣きぼくろ', 'Мушка'],
  lipMole: ['Mole by the lip', '口元のほくろ', 'Родинка'],
  fang: ['Fang', '八重歯', 'Клык'],
  blush: ['Rosy cheeks', '赤いほっぺ', 'Румянец'],
  plaster: ['Plaster', 'ばんそうこう', 'Пластырь'],
  scar: ['Scar', '傷あと', 'Шрам'],
  whiskers: ['Whiskers', 'ねこひげ', 'Усики'],
};

/**
 * Shares the category `ACCESSORY`, and its limit of four, with `outfits` below. These rows take
 * positions 0 to 14 and the outfits 15 to 19, so a name must not occur in both tables.
 */
export const accessories: Labels<Figure.Accessory> = {
  star: ['Star clip', '星の髪飾り', 'Звезда'],
  flower: ['Flower', '花の髪飾り', 'Цветок'],
  ribbon: ['Ribbon', 'リボン', 'Бант'],
  hairpins: ['Hairpins', 'ヘアピン', 'Заколки'],
  wreath: ['Flower crown', '花かんむり', 'Венок'],
  beret: ['Beret', 'ベレー帽', 'Берет'],
  strawHat: ['Straw hat', '麦わら帽子', 'Шляпка'],
  witch: ['Witch hat', '魔女の帽子', 'Колпак'],
  crown: ['Crown', '王冠', 'Корона'],
  headphones: ['Headset', 'ヘッドホン', 'Наушники'],
  earrings: ['Earrings', 'イヤリング', 'Серьги'],
  scarf: ['Scarf', 'マフラー', 'Шарф'],
  halo: ['Halo', '天使の輪', 'Нимб'],
  horns: ['Horns', 'ツノ', 'Рожки'],
  wings: ['Wings', '翼', 'Крылья'],
};

/** Worn instead of the default clothes. If there are two, the last chosen is shown. */
export const outfits: Labels<Exclude<Figure.Outfit, 'sailor' | 'shirt'>> = {
  dress: ['Dress', 'ワンピース', 'Платье'],
  hoodie: ['Hoodie', 'パーカー', 'Худи'],
  kimono: ['Kimono', '着物', 'Кимоно'],
  coat: ['Coat', 'コート', 'Пальто'],
  cape: ['Cape', 'マント', 'Плащ'],
};
