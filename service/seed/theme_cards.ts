/** A theme's question. `words` is what an option adds to the prompt. */
export type Card =
  | { readonly type: 'text'; readonly question: string }
  | {
      readonly type: 'radio' | 'picture';
      readonly question: string;
      readonly options: readonly { readonly name?: string; readonly words: string }[];
    };

function radio(question: string, options: Readonly<Record<string, string>>): Card {
  const named = Object.entries(options).map(([name, words]) => ({ name, words }));
  return { type: 'radio', question, options: named };
}

/** Each option's picture is drawn from its words. */
function picture(question: string, options: readonly string[]): Card {
  return { type: 'picture', question, options: options.map((words) => ({ words })) };
}

export const outfit = radio('Outfit / 服装', {
  'School uniform / 制服': 'sailor uniform',
  'Hoodie / パーカー': 'hoodie',
  'Kimono / 着物': 'kimono',
  'Dress / ドレス': 'dress',
  'Coat / コート': 'coat',
  'Cloak / マント': 'cloak',
});

export const mood = radio('Expression / 表情', {
  'Smiling / 笑顔': 'smile',
  'Winking / ウインク': 'wink',
  'Beaming / にっこり': 'happy',
  'Laughing / 大笑い': 'laughing',
  'Surprised / びっくり': 'surprised',
  'Calm / おだやか': 'calm',
});

export const accessory = radio('Accessory / アクセサリー', {
  'Ribbon / リボン': 'ribbon',
  'Beret / ベレー帽': 'beret',
  'Glasses / メガネ': 'glasses',
  'Headphones / ヘッドホン': 'headphones',
  'Other / その他': '',
});

export const hat = radio('Headwear / かぶりもの', {
  'None / なし': '',
  'Straw hat / 麦わら帽子': 'straw hat',
  'Crown / 王冠': 'crown',
});

export const framing = radio('Framing / 構図', {
  'Portrait / バストアップ': 'portrait',
  'Full body / 全身': 'full body',
  'Chibi / ちびキャラ': 'chibi',
});

export const season = radio('Season / 季節', {
  'Spring / 春': 'spring, cherry blossom',
  'Summer / 夏': 'summer, sea',
  'Autumn / 秋': 'autumn, maple',
  'Winter / 冬': 'winter, snow',
});

export const place = picture('Background / 背景', [
  'sea',
  'forest',
  'city street',
  'flower field',
  'castle',
  'mountains',
]);

export const light = picture('Sky / 空', [
  'blue sky',
  'sunrise',
  'sunset',
  'night',
  'rain',
  'galaxy',
]);

/** Clients recognise it by the word "Other", and show it as a field below the previous card. */
export const companion: Card = { type: 'text', question: 'Other / その他' };

export const freeWords: Card = {
  type: 'text',
  question: 'Almost done! What else should be in it? / あと少し！ほかに入れたいものは？',
};

export const prop: Card = { type: 'text', question: 'Favourite thing / 好きなもの' };
