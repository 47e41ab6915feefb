import type * as Figure from '../../assets_src/figure/look';

/** What an option is called, and the one gender that it is for, unless it is for all. */
export type Label = readonly [en: string, ja: string, gender?: Figure.Gender];

/** Options are offered in the order in which they stand here; clients take defaults by position. */
export type Labels<Name extends string> = Readonly<Record<Name, Label>>;

export const ages: Labels<Figure.Age> = {
  youthful: ['Youthful', '若め'],
  adult: ['Adult', '大人'],
  mature: ['Mature', '大人びた'],
};

export const bangs: Labels<Figure.Bangs> = {
  straight: ['Blunt', 'ぱっつん', 'female'],
  swept: ['Side-swept', '流し前髪'],
  soft: ['Soft', 'ふんわり'],
  parted: ['Parted', 'センター分け'],
  choppy: ['Choppy', 'ギザギザ'],
  open: ['Swept back', 'かき上げ'],
};

export const longCuts: Labels<Figure.LongCut> = {
  long: ['Straight', 'ストレート', 'female'],
  wavy: ['Wavy', 'ウェーブ', 'female'],
  twintails: ['Twintails', 'ツインテール', 'female'],
  braids: ['Twin braids', 'おさげ', 'female'],
  ponytail: ['Ponytail', 'ポニーテール'],
  layered: ['Layered', 'レイヤー'],
  lowTail: ['Low tail', 'ひとつ結び', 'male'],
};

export const mediumCuts: Labels<Figure.MediumCut> = {
  bob: ['Bob', 'ボブ', 'female'],
  buns: ['Double buns', 'ふたつお団子', 'female'],
  sideTail: ['Side tail', 'サイドテール', 'female'],
  wolf: ['Wolf cut', 'ウルフ'],
  curls: ['Curls', 'カール'],
  topknot: ['Topknot', 'お団子'],
};

export const shortCuts: Labels<Figure.ShortCut> = {
  short: ['Short', 'ショート', 'male'],
  spiky: ['Spiky', 'ツンツン', 'male'],
  pixie: ['Pixie', 'ピクシー', 'female'],
  tousled: ['Tousled', 'くせ毛'],
  round: ['Rounded', 'マッシュ'],
};

export const hairPoints: Labels<Figure.HairPoint> = {
  cowlick: ['Cowlick', 'アホ毛'],
  antennae: ['Antenna hair', '触角'],
  sidelocks: ['Long sidelocks', '長いもみあげ'],
  sideBraid: ['Side braid', 'サイドの三つ編み'],
  flicks: ['Flicks', '外ハネ'],
  gloss: ['Glossy', 'つやつや'],
};

export const hairColors: Labels<Figure.HairColor> = {
  violet: ['Violet', '紫'],
  black: ['Black', '黒'],
  cocoa: ['Brown', '茶'],
  honey: ['Blonde', '金'],
  rose: ['Pink', 'ピンク'],
  silver: ['Silver', '銀'],
  sky: ['Blue', '青'],
  scarlet: ['Red', '赤'],
  peach: ['Orange', 'オレンジ'],
  teal: ['Teal', '青緑'],
  night: ['Navy', '紺'],
  moss: ['Green', '緑'],
  lilac: ['Lavender', 'ラベンダー'],
  ash: ['Ash', 'アッシュ'],
  snow: ['White', '白'],
};

export const eyeColors: Labels<Figure.EyeColor> = {
  amber: ['Amber', '琥珀'],
  blue: ['Blue', '青'],
  green: ['Green', '緑'],
  violet: ['Violet', '紫'],
  rose: ['Pink', 'ピンク'],
  brown: ['Brown', '茶'],
  red: ['Red', '赤'],
  aqua: ['Aqua', '水色'],
  gold: ['Gold', '金'],
  grey: ['Grey', 'グレー'],
};

export const eyeShapes: Labels<Figure.EyeShape> = {
  round: ['Round', '丸目'],
  upturned: ['Upturned', 'つり目'],
  droopy: ['Droopy', 'たれ目'],
  narrow: ['Narrow', '切れ長'],
  sleepy: ['Sleepy', 'ジト目'],
  wide: ['Wide', 'ぱっちり'],
};

export const eyeMarks: Labels<Figure.EyeMark> = {
  glasses: ['Round glasses', '丸メガネ'],
  squareGlasses: ['Square glasses', '四角メガネ'],
  eyepatch: ['Eyepatch', '眼帯'],
  stars: ['Star pupils', '星の瞳'],
  hearts: ['Heart pupils', 'ハートの瞳'],
  eyeshadow: ['Eye shadow', 'アイシャドウ'],
};

export const ears: Labels<Figure.Ears> = {
  human: ['Human', '人の耳'],
  elf: ['Elf', 'エルフ耳'],
  cat: ['Cat', '猫耳'],
  fox: ['Fox', '狐耳'],
  rabbit: ['Rabbit', 'うさ耳'],
  bear: ['Bear', 'くま耳'],
};

export const busts: Labels<Figure.Bust> = {
  small: ['Small', '小さめ'],
  medium: ['Medium', 'ふつう'],
  large: ['Large', '大きめ'],
};

export const builds: Labels<Figure.Build> = {
  slim: ['Slim', '細身'],
  average: ['Average', 'ふつう'],
  athletic: ['Athletic', 'がっしり'],
  plump: ['Plump', 'ぽっちゃり'],
};

export const skins: Labels<Figure.Skin> = {
  light: ['Light', '明るめ'],
  pale: ['Pale', '色白'],
  warm: ['Warm', 'ナチュラル'],
  tan: ['Tan', '小麦色'],
  deep: ['Deep', '褐色'],
};

export const charms: Labels<Figure.Charm> = {
  freckles: ['Freckles', 'そばかす'],
  eyeMole: ['Mole by the eye', '泣きぼくろ'],
  lipMole: ['Mole by the lip', '口元のほくろ'],
  fang: ['Fang', '八重歯'],
  blush: ['Rosy cheeks', '赤いほっぺ'],
  plaster: ['Plaster', 'ばんそうこう'],
  scar: ['Scar', '傷あと'],
  whiskers: ['Whiskers', 'ねこひげ'],
};

export const accessories: Labels<Figure.Accessory> = {
  star: ['Star clip', '星の髪飾り'],
  flower: ['Flower', '花の髪飾り'],
  ribbon: ['Ribbon', 'リボン'],
  hairpins: ['Hairpins', 'ヘアピン'],
  wreath: ['Flower crown', '花かんむり'],
  beret: ['Beret', 'ベレー帽'],
  strawHat: ['Straw hat', '麦わら帽子'],
  witch: ['Witch hat', '魔女の帽子'],
  crown: ['Crown', '王冠'],
  headphones: ['Headset', 'ヘッドホン'],
  earrings: ['Earrings', 'イヤリング'],
  scarf: ['Scarf', 'マフラー'],
  halo: ['Halo', '天使の輪'],
  horns: ['Horns', 'ツノ'],
  wings: ['Wings', '翼'],
};

/** Worn in place of the plain figure's clothes; of two, the one chosen last. */
export const outfits: Labels<Exclude<Figure.Outfit, 'sailor' | 'shirt'>> = {
  dress: ['Dress', 'ワンピース'],
  hoodie: ['Hoodie', 'パーカー'],
  kimono: ['Kimono', '着物'],
  coat: ['Coat', 'コート'],
  cape: ['Cape', 'マント'],
};
