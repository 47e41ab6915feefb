/*
 * Composes the still pictures of the onboarding: a first slide without words, four slides per
 * language and one help picture per language. The slide functions look up their texts in words,
 * place cards, figures and captions by fixed coordinates, and return one SVG string. What comes
 * later in a list is painted over what came before, so the order inside the lists matters. The
 * whole set is built while the module loads and leaves as one list of files with their sizes.
 */
import { character, looks, person } from '../kit/cast';
import { colors } from '../kit/colors';
import { images, type Language, languages, type Picture } from '../kit/picture';
import { illustration, type SceneName, sparkle } from '../kit/scenes';
import {
  avatar,
  backdrop,
  button,
  check,
  heart,
  light,
  message,
  phone,
  standing,
} from '../kit/screen';
import { at, circle, lifted, linear, path, rect, text, textWidth } from '../kit/svg';
import { blueStone, diamond } from './items';

/**
 * The four slide functions and design place things by numbers that assume this size, such as 150
 * for the middle, so changing it means moving their contents too.
 */
const width = 300;
const height = 360;
const ground = backdrop(width, height);

/**
 * x and y are the middle of the card, not its corner. Content is drawn around the same middle and
 * turns with the card, so a card of width 116 offers it x from -58 to 58.
 */
function card(x: number, y: number, w: number, h: number, turn: number, content: string): string {
  return at(
    { x, y, turn },
    `${lifted(rect(-w / 2, -h / 2, w, h, 14, 'fill="#fff"'), 7, 0.22)}${content}`,
  );
}

function swatches(tones: readonly string[], chosen: number): string {
  return tones
    .map((tone, i) => {
      // Centres the row on 0 with 24 between neighbours: five tones land at -48, -24, 0, 24 and
      // 48. A chosen index outside the list simply draws no ring.
      const x = -((tones.length - 1) * 12) + i * 24;
      const mark =
        i === chosen
          ? circle(x, 0, 11.5, `fill="none" stroke="${colors.violet}" stroke-width="2.4"`)
          : '';
      return `${circle(x, 0, 8, `fill="${tone}"`)}${mark}`;
    })
    .join('');
}

/** Slide 1 has no words, so that it serves every language. */
const design = [
  ground,
  circle(150, 172, 112, 'fill="#fff" fill-opacity=".6"'),
  circle(
    150,
    172,
    112,
    `fill="none" stroke="${colors.violetLight}" stroke-opacity=".5" stroke-width="2.5" stroke-dasharray="3 9" stroke-linecap="round"`,
  ),
  standing(width, height, at({ x: 150, y: 168, scale: 0.8 }, person('mira', { mood: 'laugh' }))),
  card(
    58,
    76,
    82,
    82,
    -8,
    `<g transform="translate(0 8)">${avatar(0, -8, 33, character({ ...looks.hana }), '#FFE0EA')}</g>`,
  ),
  card(
    246,
    96,
    74,
    74,
    9,
    `<g transform="translate(0 8)">${avatar(0, -8, 29, character({ ...looks.coco }), '#DDF7F2')}</g>`,
  ),
  card(
    48,
    220,
    66,
    66,
    6,
    `<g transform="translate(0 8)">${avatar(0, -8, 25, character({ ...looks.ren }), '#E1E4FB')}</g>`,
  ),
  card(212, 324, 148, 44, -3, swatches(['#7A35C4', '#F0729F', '#F5B44E', '#36A8A6', '#332C63'], 0)),
  card(
    252,
    226,
    62,
    62,
    -7,
    `${at({ scale: 1.15 }, path('M0 -18 L5.3 -6 L18 -5 L8.4 4 L11.4 17 L0 10 L-11.4 17 L-8.4 4 L-18 -5 L-5.3 -6Z', `fill="${linear(['#FFE27A', '#FFB22E'])}"`))}${check(24, -24, 10, colors.violet)}`,
  ),
  sparkle(30, 142, 8, colors.sun),
  sparkle(274, 152, 7, colors.coral),
  sparkle(196, 34, 10, colors.sun),
  sparkle(92, 330, 7, colors.violetLight),
].join('');

/**
 * Both languages need the same keys and the same number of chat lines and comments, because the
 * slides pick them by position. With "as const" the lists have a known length, so chat[2] counts
 * as a string and needs no check.
 */
const words = {
  en: {
    prompt: 'picnic under cherry trees',
    create: 'Create',
    chat: [
      'Welcome home!\nHow was your day?',
      'I finished my drawing!',
      'Really? Show me!\nI knew you could!',
    ],
    chatName: 'Mira',
    online: 'Online',
    post: 'Mira on a summer evening',
    comments: ['So pretty! Love the light.', 'Can our characters be friends?'],
    bonus: 'Your ticket is here!',
    free: 'Free',
    days: ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'],
    draw: 'What will you draw?',
  },
  ja: {
    prompt: '桜の木の下でピクニック',
    create: '作成する',
    chat: [
      'おかえりなさい！\n今日はどんな日だった？',
      'イラストが完成したよ！',
      'ほんと？見せて見せて！\nできるって信じてたよ。',
    ],
    chatName: 'ミラ',
    online: 'オンライン',
    post: '夏の夕暮れとうちのミラ',
    comments: ['光がとてもきれい！', 'うちの子とお友達になって！'],
    bonus: 'チケットが届きました！',
    free: '無料',
    days: ['月', '火', '水', '木', '金', '土', '日'],
    draw: '今日は何を描く？',
  },
} as const;

function scenesSlide(language: Language): string {
  const { prompt, create } = words[language];
  // Leaves a white rim of 6 inside a card. For 116 by 168 the illustration starts at [-52, -78]
  // and measures 104 by 156; w and h must repeat the numbers given to the card around it.
  const picture = (scene: SceneName, figure: string, w: number, h: number) =>
    illustration(
      { x: -w / 2 + 6, y: -h / 2 + 6, width: w - 12, height: h - 12, radius: 9 },
      scene,
      figure,
    );
  // The middle card comes after the two side cards so that it overlaps them, and the prompt bar
  // comes after all three. The prompt is not measured here: it starts at 36 and the button at 204,
  // so a longer text has 168 to fit into.
  return [
    ground,
    card(
      74,
      132,
      116,
      168,
      -11,
      picture(
        'night',
        person('mira', { outfit: 'hoodie', outfitColor: '#FF8A3D', mood: 'calm' }),
        116,
        168,
      ),
    ),
    card(
      226,
      132,
      116,
      168,
      11,
      picture(
        'sunset',
        person('mira', { outfit: 'dress', outfitColor: '#FF7A6B', mood: 'joy' }),
        116,
        168,
      ),
    ),
    card(150, 142, 140, 204, 0, picture('sakura', person('mira', { mood: 'laugh' }), 140, 204)),
    lifted(rect(16, 268, 268, 52, 26, 'fill="#fff"'), 8, 0.24),
    text(36, 299, prompt, { size: 11.5, fill: '#4A3B55' }),
    button(204, 276, 72, 36, create, linear(['#A93BE6', '#7A08B4'])),
    sparkle(32, 50, 9, colors.sun),
    sparkle(272, 40, 7, colors.coral),
    sparkle(262, 246, 8, colors.sun),
  ].join('');
}

function chatSlide(language: Language): string {
  const { chat, chatName, online } = words[language];
  const face = avatar(28, 24, 17, person('mira'), '#FFE2D2');
  // These coordinates count from the corner of the phone's screen, not of the slide. The messages
  // stand at fixed heights, so a text with more lines does not push the next one down; its y, and
  // that of the avatar beside it, must be moved by hand.
  const screen = [
    face,
    text(53, 22, chatName, { size: 13, fill: light.text }),
    circle(57, 32, 3, 'fill="#1DB954"'),
    text(64, 35.5, online, { size: 9, fill: light.muted, weight: 400 }),
    rect(0, 50, 220, 1, 0, `fill="${light.border}"`),
    avatar(20, 84, 12, person('mira'), '#FFE2D2'),
    message(38, 64, chat[0], light, false, 11.5),
    message(190, 124, chat[1], light, true, 11.5),
    avatar(20, 190, 12, person('mira', { mood: 'joy' }), '#FFE2D2'),
    message(38, 168, chat[2], light, false, 11.5),
    rect(12, 240, 182, 30, 15, `fill="${light.field}"`),
    circle(179, 255, 11, `fill="${light.primary}"`),
    path('M174.5 255.5 L184 251 L180.5 260 L178.8 256.5Z', 'fill="#fff"'),
  ].join('');
  return [
    ground,
    at({ x: 43, y: 14 }, phone(214, 322, light, screen)),
    card(264, 92, 58, 50, 10, heart(0, 0, 26, colors.coral)),
    heart(32, 176, 15, colors.pink),
    heart(20, 146, 9, colors.coral),
    sparkle(276, 210, 9, colors.sun),
    sparkle(24, 70, 8, colors.violetLight),
  ].join('');
}

function shareSlide(language: Language): string {
  const { post, comments } = words[language];
  // Inside this function ground is the colour behind the avatar and words is the text of one
  // comment; both names hide the module's constants.
  const comment = (figure: string, ground: string, words: string, paint: string, color: string) => {
    // The text starts at 40, which leaves 18 free after it. The size 11 must be the same here, in
    // the text call and where the second comment is placed, or the pill no longer fits its words.
    const pill = lifted(rect(0, 0, textWidth(words, 11) + 58, 38, 19, `fill="${paint}"`), 6, 0.24);
    return `${pill}${avatar(19, 19, 13, figure, ground)}${text(40, 23, words, { size: 11, fill: color })}`;
  };
  // The second comment is placed from its right end: x is 226 minus the text width and the pill is
  // that width plus 58, so it ends at 284 for any text. With a width of 160 it starts at 66 and is
  // 218 wide.
  return [
    ground,
    card(
      150,
      134,
      192,
      244,
      0,
      [
        avatar(-74, -101, 12, person('nori'), '#FFF0CC'),
        rect(-56, -108, 62, 6, 3, 'fill="#D8CFE0"'),
        rect(-56, -97, 40, 5, 2.5, 'fill="#EAE4EF"'),
        illustration(
          { x: -86, y: -80, width: 172, height: 146, radius: 10 },
          'sunset',
          person('mira', {
            mood: 'joy',
            outfit: 'dress',
            outfitColor: '#FF7A6B',
            accessories: ['flower'],
          }),
          1.6,
        ),
        text(-84, 86, post, { size: 11, fill: '#2A1538' }),
        heart(-79, 103, 6.5, colors.coral),
        text(-68, 107, '1,284', { size: 10, fill: '#6B6570' }),
        path(
          'M-24 97 h16 q4 0 4 4 v4 q0 4 -4 4 h-9 l-5 4 v-4 q-4 0 -4 -4 v-4 q0 -4 2 -4Z',
          'fill="#C9B6D6"',
        ),
        text(1, 107, '96', { size: 10, fill: '#6B6570' }),
      ].join(''),
    ),
    at(
      { x: 20, y: 262, turn: -2 },
      comment(person('coco'), '#DDF7F2', comments[0], '#fff', '#2A1538'),
    ),
    at(
      { x: 272 - textWidth(comments[1], 11) - 46, y: 307, turn: 1 },
      comment(person('leo'), '#FFE2D2', comments[1], linear(['#A93BE6', '#7A08B4']), '#fff'),
    ),
    card(264, 84, 54, 46, 12, heart(0, 0, 24, colors.coral)),
    heart(268, 38, 12, colors.pink),
    sparkle(30, 60, 9, colors.sun),
    sparkle(28, 228, 7, colors.coral),
  ].join('');
}

function ticketsSlide(language: Language): string {
  const { bonus, free, days, draw } = words[language];
  const stamps = days
    .map((day, i) => {
      // Seven days run from 45 to 255, which leaves 25 on both sides of the white card below. An
      // eighth would stand at 290, outside it.
      const x = 45 + i * 35;
      // The first four days show a tick on a filled circle, the rest a small diamond on a pale
      // one.
      const done = i < 4;
      const fill = done ? linear(['#A93BE6', '#7A08B4']) : '#F4ECF8';
      return `${text(x, 254, day, { size: 10, fill: '#6B6570', anchor: 'middle' })}${circle(x, 274, 13, `fill="${fill}"`)}${done ? check(x, 274, 11, 'none') : at({ x: x - 8.5, y: 267, scale: 0.1 }, diamond(blueStone))}`;
    })
    .join('');
  // On a card of its own, since the ground behind the picture may be dark.
  const note = textWidth(bonus, 15) + 32;
  // Drawn around its own middle, 176 wide and 88 high, with a round notch of radius 13 in both
  // short sides. Content lies on top and is left out for the two tickets at the back, which are
  // mostly covered.
  const ticket = (tones: readonly string[], content = '') =>
    `${lifted(path('M-78 -44 H78 Q88 -44 88 -34 V-13 A13 13 0 0 0 88 13 V34 Q88 44 78 44 H-78 Q-88 44 -88 34 V13 A13 13 0 0 0 -88 -13 V-34 Q-88 -44 -78 -44Z', `fill="${linear(tones, -40)}"`), 8, 0.3)}${content}`;
  return [
    ground,
    at({ x: 128, y: 132, turn: -16 }, ticket(['#FFD27A', '#FF9440'])),
    at({ x: 170, y: 126, turn: 9 }, ticket(['#8FE3DA', '#36A8A6'])),
    at(
      { x: 150, y: 128, turn: -3 },
      ticket(
        ['#B14BEB', '#7A08B4'],
        `${path('M-44 -36 V36', 'stroke="#fff" stroke-opacity=".55" stroke-width="2.4" stroke-dasharray="5 5"')}${text(22, 13, free, { size: 36, weight: 800, fill: '#fff', anchor: 'middle' })}${sparkle(-64, 0, 12, '#FFE9B0')}`,
      ),
    ),
    lifted(rect(150 - note / 2, 21, note, 31, 15.5, 'fill="#fff"'), 8, 0.2),
    text(150, 42, bonus, { size: 15, fill: colors.violetDark, anchor: 'middle' }),
    lifted(rect(20, 232, 260, 66, 18, 'fill="#fff"'), 8, 0.2),
    stamps,
    text(150, 324, draw, { size: 12, fill: colors.violetDark, anchor: 'middle' }),
    sparkle(40, 84, 9, colors.sun),
    sparkle(268, 196, 9, colors.coral),
    sparkle(258, 66, 7, colors.violetLight),
  ].join('');
}

/** What a finished character can do: be drawn in any outfit, at any moment of the day. */
function characterHelp(language: Language): string {
  // A further language needs an entry here as well as in words. The type assertion does not check
  // the length, so a list must hold three captions, in the order in which the shots below use
  // them.
  const [school, dayOff, festival] = {
    en: ['At school', 'Day off', 'On stage'],
    ja: ['学校で', 'お休みの日', 'ステージで'],
  }[language] as [string, string, string];
  const shot = (scene: SceneName, figure: string, caption: string) => {
    // The label grows with its caption and keeps its left edge at -43. A caption 50 wide gives a
    // tag of 66 and centres the text at -10.
    const tag = textWidth(caption, 10) + 16;
    return `${illustration({ x: -48, y: -60, width: 96, height: 120, radius: 9 }, scene, figure)}${rect(-43, -55, tag, 19, 9.5, `fill="${colors.violet}"`)}${text(-43 + tag / 2, -42, caption, { size: 10, fill: '#fff', anchor: 'middle' })}`;
  };
  // Without "as const" the outfit and mood would widen to plain strings and lose their exact
  // values for the type check.
  const atHome = {
    outfit: 'hoodie',
    outfitColor: '#5ED3C4',
    accessories: ['headphones'],
    mood: 'joy',
  } as const;
  const onStage = {
    outfit: 'dress',
    outfitColor: '#FF7A6B',
    accessories: ['flower'],
    mood: 'wink',
  } as const;
  return [
    card(60, 76, 106, 130, -7, shot('sakura', person('mira', { mood: 'laugh' }), school)),
    card(160, 88, 106, 130, 6, shot('room', person('mira', atHome), dayOff)),
    card(96, 166, 106, 130, -2, shot('stage', person('mira', onStage), festival)),
    sparkle(192, 184, 9, colors.sun),
    sparkle(24, 176, 8, colors.coral),
  ].join('');
}

/**
 * The names become file names, such as onboarding02_en.png. The first slide is not listed, as it
 * exists once and not per language.
 */
const slides = [
  ['onboarding02', scenesSlide],
  ['onboarding03', chatSlide],
  ['onboarding04', shareSlide],
  ['onboarding05', ticketsSlide],
] as const;

/**
 * The draw functions run right here, so an error in one of them already shows on import. Each
 * language adds five files, and the help picture has a smaller size of its own, which
 * characterHelp is laid out for.
 */
export const onboarding: readonly Picture[] = [
  { file: `${images}/onboarding/sign_up/onboarding01.png`, width, height, content: design },
  ...languages.flatMap((language) => [
    ...slides.map(([name, draw]) => ({
      file: `${images}/onboarding/sign_up/${name}_${language}.png`,
      width,
      height,
      content: draw(language),
    })),
    {
      file: `${images}/onboarding/create_avatar/character_help_${language}.png`,
      width: 220,
      height: 244,
      content: characterHelp(language),
    },
  ]),
];
