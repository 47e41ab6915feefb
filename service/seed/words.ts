import { readFileSync } from 'node:fs';
import { join } from 'node:path';

export interface Word {
  readonly en: string;
  readonly ja: string;
  /** How often it is used in prompts. */
  readonly frequency: number;
}

const list = join(import.meta.dirname, '../../public/assets/autocomplete.csv');

/** The words that the service suggests. The client ships with the same list. */
export const words: readonly Word[] = readFileSync(list, 'utf8')
  .trim()
  .split('\n')
  .slice(1)
  .map((line) => {
    const [en = '', ja = '', frequency = ''] = line.split(',');
    return { en, ja, frequency: Number(frequency) };
  });

/** More Japanese words for the translator. */
export const synonyms: readonly (readonly [ja: string, en: string])[] = [
  ['雲の上', 'above the clouds'],
  ['背景', 'background'],
  ['ビーチ', 'beach'],
  ['にっこり笑う', 'big smile'],
  ['ビキニ', 'bikini'],
  ['黒いコート', 'black coat'],
  ['血', 'blood'],
  ['赤面する', 'blush'],
  ['少年', 'boy'],
  ['椅子', 'chair'],
  ['シャンデリア', 'chandelier'],
  ['都市', 'city'],
  ['カラフル', 'colorful'],
  ['デニムのズボン', 'denim pants'],
  ['デニムパンツ', 'denim pants'],
  ['机', 'desk'],
  ['暗い光', 'dim light'],
  ['竜', 'dragon'],
  ['東アジア風の建築', 'east asian architecture'],
  ['花園', 'flower garden'],
  ['舞う', 'fluttering'],
  ['フリル付き', 'frilled'],
  ['正面から', 'from the front'],
  ['少女', 'girl'],
  ['メガネ', 'glasses'],
  ['ニヤニヤ', 'grin'],
  ['ハートの背景', 'heart background'],
  ['刀を持つ', 'holding katana'],
  ['ナイフを持つ', 'holding knife'],
  ['フード付き', 'hooded'],
  ['屋内', 'indoors'],
  ['レザージャケット', 'leather jacket'],
  ['ロングヘア', 'long hair'],
  ['遠くを見る', 'looking into the distance'],
  ['モニター', 'monitor'],
  ['ネグリジェ', 'negligee'],
  ['裸', 'nude'],
  ['ナース服', 'nurse'],
  ['オフィス', 'office'],
  ['ベッドの上', 'on bed'],
  ['電車の中', 'on the train'],
  ['屋外', 'outdoors'],
  ['宮殿', 'palace'],
  ['パーティー', 'party'],
  ['バニーガール', 'playboy bunny'],
  ['本を読む', 'reading'],
  ['レストラン', 'restaurant'],
  ['学校', 'school'],
  ['スクール制服', 'school uniform'],
  ['艶笑', 'seductive smile'],
  ['ショップ', 'shop'],
  ['ショートヘア', 'short hair'],
  ['座っている', 'sitting'],
  ['椅子に座る', 'sitting on chair'],
  ['地面に座る', 'sitting on the ground'],
  ['微笑み', 'smile'],
  ['雪の森', 'snowy forest'],
  ['スクワットする', 'squatting'],
  ['立っている', 'standing'],
  ['不貞腐れる', 'sulking'],
  ['木漏れ日', 'sunlight filtering through trees'],
  ['夕日', 'sunset'],
  ['水着', 'swimsuit'],
  ['Tシャツ', 't-shirt'],
  ['タンクトップ', 'tank top'],
  ['考え中', 'thinking'],
  ['犬と散歩している', 'walking the dog'],
  ['辟易', 'wince'],
  ['ワイン', 'wine'],
];
