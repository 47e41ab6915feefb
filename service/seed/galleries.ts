/**
 * The everyday posts of seeded people. A gallery repeats its scenes, each time with another of its
 * looks. Only the newest posts have the scenes' stories as captions.
 */
export interface Gallery {
  /**
   * The username as it is, with its dots and underscores. Post ids elsewhere in the seed use
   * dashes instead, as in `mika-moon-1` for `mika.moon`, so the two forms can't stand in for each
   * other. Each author has just one gallery in the list.
   */
  readonly author: string;
  /**
   * How many posts there are, independent of how many scenes and looks are written. To avoid
   * repeating a pair, it must not exceed looks times scenes: `zhou_ink` has 3 × 4 = 12 pairs for
   * 12 posts, which leaves no room, and `mika.moon` has 3 × 6 = 18 for 14. With 5 × 7 = 35 pairs
   * for 44 posts, `sora_no_iro` is bound to repeat some. That count also equals the 44 ids which
   * `collections.ts` lists for Quiet Skies, so lowering it here affects that collection too.
   */
  readonly count: number;
  /**
   * A single string with the signs included and a space between the tags, not a list. Each gallery
   * has two, and they may be in any script, such as `#봄` or `#山水`.
   */
  readonly hashtags: string;
  /** An empty look is a scene without a person. */
  readonly looks: readonly string[];
  /** Characters that replace some of the looks, by the look's index. */
  readonly casts?: Readonly<Record<number, readonly string[]>>;
  /**
   * The prompt describes only the place, time and weather, mostly without people, since those come
   * from `looks`. It is in English throughout, while the story is in the language that the author
   * writes in. A scene is used more than once when `count` is larger than the number of scenes, as
   * it is in every gallery here, so a story should suit its place with whichever look it meets.
   */
  readonly scenes: readonly (readonly [prompt: string, story: string])[];
}

/**
 * The position of a look matters, because `casts` refers to it by index. For `sora_no_iro`, the
 * keys 0 and 2 mean the girl with red hair and the one with the ponytail; index 1 between them is
 * a scene without a person and has no cast. A look inserted at the front would hand the characters
 * to the wrong looks, without an error from the compiler. The repeated empty looks are deliberate
 * entries too: two of the three looks of `zhou_ink` are empty, which favours landscapes, and
 * removing one would shift the looks behind it.
 */
export const galleries: readonly Gallery[] = [
  {
    author: 'sora_no_iro',
    count: 44,
    hashtags: '#sky #夕焼け',
    casts: { 0: ['茜'], 2: ['茜', 'Mio'] },
    looks: [
      'girl, long red hair, yellow kimono, smile',
      '',
      'girl, brown ponytail, school uniform',
      'boy, short black hair, white hoodie',
      '',
    ],
    scenes: [
      ['sea, sunset, clouds', '今日の一枚。海まで全部オレンジ色でした。'],
      ['town, rooftop, evening', '屋上から見る帰り道。'],
      ['sunflower field, summer, blue sky', 'ひまわりの季節が待ちきれない🌻'],
      ['mountains, sunrise', '早起きのごほうび。'],
      ['festival, fireworks, night, river', '夏の終わりの音がする。'],
      ['autumn, maple, shrine, dusk', '紅葉と空が同じ色になる五分間。'],
      ['hills, twilight, wind', '一番星を探しに。'],
    ],
  },
  {
    author: 'mika.moon',
    count: 14,
    hashtags: '#moonlight #night',
    casts: { 0: ['Luna'], 1: ['Nocturne'] },
    looks: [
      'girl, long silver hair, blue dress',
      'girl, short black hair, cat ears, yellow eyes',
      '',
    ],
    scenes: [
      ['moon, night, sea', 'The tide came in just to see her.'],
      ['night, rooftop, stars', 'Night shift, as always 🐈‍⬛'],
      ['castle, full moon', 'Nobody lives there. The lights are on anyway.'],
      ['forest, fireflies, night', 'Follow the small lights.'],
      ['window, room, midnight', 'One more chapter.'],
      ['galaxy, planet', 'A little further than usual tonight.'],
    ],
  },
  {
    author: 'forest_letters',
    count: 13,
    hashtags: '#fantasy #forest',
    casts: { 0: ['Elowen'] },
    looks: [
      'elf girl, long green hair, flower crown, green dress',
      'elf boy, blonde hair, glasses, brown coat',
      '',
    ],
    scenes: [
      ['forest, morning, fairy', 'Dear reader, the moss has grown over the path again.'],
      ['library, window, day', 'Shelf 214: letters that were never sent.'],
      ['forest, autumn, maple', 'The trees are returning their leaves. All overdue.'],
      ['forest, rain, mist', 'Rain on a thousand roofs of leaves.'],
      ['waterfall, mountains, day', 'Where the river learns to fly.'],
    ],
  },
  {
    author: 'kaze99',
    count: 13,
    hashtags: '#mecha #オリジナル',
    looks: [
      'boy, short white hair, glasses, orange jacket',
      'girl, blue twintails, black jacket',
      'girl, short red hair, white coat',
    ],
    scenes: [
      ['desert, sunset', '整備完了。あとは風を待つだけ。'],
      ['space, planet', '軌道上より、定時連絡。'],
      ['city, station, day', '始発で格納庫へ。'],
      ['city, rain, night', '雨の日はセンサーが少し感傷的になる。'],
      ['sea, harbour, morning', '試運転日和。'],
    ],
  },
  {
    author: 'neon.alley',
    count: 13,
    hashtags: '#cyberpunk #night',
    looks: [
      'girl, short black hair, pink jacket',
      '',
      'boy, purple hair, black hoodie',
      'girl, long blue hair, demon, red eyes',
    ],
    scenes: [
      ['cyberpunk city, neon, rain', 'Forecast: rain until further notice.'],
      ['neon street, night', 'Last delivery of the night.'],
      ['rooftop, city, dusk', 'Ten minutes before the signs wake up.'],
      ['train station, neon, midnight', 'Missed it on purpose.'],
      ['cafe, window, rain', 'Table for one, view for two.'],
    ],
  },
  {
    author: 'minji_art',
    count: 13,
    hashtags: '#봄 #flowers',
    looks: [
      'girl, short brown hair, pink dress, smile',
      'girl, blonde braid, flower crown, white dress',
      'two girls, friends, smile',
      '',
    ],
    scenes: [
      ['cherry blossom, spring, day', '벚꽃이 피면 만나자 🌸'],
      ['tulip garden, morning', '튤립 사이에서 아침 산책'],
      ['hydrangea, rain', '비 오는 날의 수국'],
      ['flower field, pastel, sparkle', '꿈에서 본 꽃밭'],
      ['flower shop, window, day', '오늘도 꽃집 문을 엽니다'],
    ],
  },
  {
    author: 'zhou_ink',
    count: 12,
    hashtags: '#山水 #landscape',
    looks: ['', 'boy, long black hair, white kimono', ''],
    scenes: [
      ['mountains, mist', '山在云里,云在画里。'],
      ['lake, boat, sunrise', '一叶小舟,半江晨光。'],
      ['lantern, town, night', '灯火照归人。'],
      ['autumn, forest, dusk', '晚来秋。'],
    ],
  },
  {
    author: 'katya_snow',
    count: 13,
    hashtags: '#winter #sky',
    looks: ['girl, long white hair, blue coat', 'girl, orange hair, fox ears, red coat, smile', ''],
    scenes: [
      ['aurora, snow, mountains', 'Небо сегодня танцует.'],
      ['winter forest, snow, morning', 'Первые следы — лисьи.'],
      ['christmas, town, snow, night', 'Город пахнет мандаринами.'],
      ['castle, snow, day', 'Снежная королева в отпуске.'],
      ['snow, mountains, sunset', 'Розовый час ❄️'],
    ],
  },
  {
    author: 'budi.senja',
    count: 12,
    hashtags: '#senja #sea',
    looks: [
      '',
      'boy, short black hair, dark skin, smile',
      'girl, long brown hair, tan, yellow dress',
    ],
    scenes: [
      ['beach, island, sunset', 'Senja tidak pernah terlambat.'],
      ['ocean, boat, sunrise', 'Berangkat sebelum matahari.'],
      ['underwater, coral', 'Di bawah sini selalu biru.'],
      ['beach, summer, blue sky', 'Libur sehari 🌊'],
    ],
  },
  {
    author: 'tea_and_dragons',
    count: 12,
    hashtags: '#fantasy #teatime',
    looks: [
      'boy, short brown hair, green coat, glasses, smile',
      'girl, red twintails, demon, purple dress, smile',
      '',
    ],
    scenes: [
      ['kitchen, window, morning', 'The kettle is small. The dragon insists on helping.'],
      ['castle, hills, day', 'Invited for tea. Asked to bring our own fire.'],
      ['garden, roses, golden hour', 'Five o’clock, sharp.'],
      ['halloween, castle, lantern', 'Pumpkin blend, steeped four minutes 🎃'],
    ],
  },
  {
    author: 'star_sailor',
    count: 13,
    hashtags: '#sky #adventure',
    looks: [
      'girl, blonde ponytail, sailor uniform, smile',
      '',
      'girl, long white hair, angel, white dress',
    ],
    scenes: [
      ['ship, sea, clouds, day', 'Fair winds, no map.'],
      ['nebula, universe, sparkle', 'We sailed off the edge. It was fine.'],
      ['island, stars, night', 'Anchored under Orion.'],
      ['dreamy, clouds, hills', 'The clouds were singing in thirds.'],
      ['desert, dune, stars', 'Even a dry sea has waves.'],
    ],
  },
];
