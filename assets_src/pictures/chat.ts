import { person } from '../kit/cast';
import { colors } from '../kit/colors';
import { images, type Language, languages, type Picture } from '../kit/picture';
import { illustration, sparkle } from '../kit/scenes';
import {
  avatar,
  button,
  chips,
  dark,
  heart,
  type Look,
  light,
  message,
  pencil,
} from '../kit/screen';
import { circle, clipped, lifted, linear, path, rect, text, textWidth } from '../kit/svg';

const words = {
  en: {
    personality: 'Personality',
    traits: ['Cheerful', 'Caring', 'Shy'],
    speech: 'Way of speaking',
    sample: '"Leave it to me, Captain!"',
    before: 'Good morning.',
    after: 'Morning, sleepyhead!\nDid you have a nice dream?',
    edited: 'Edited',
    save: 'Save',
    learned: 'Learned your style!',
    reply: 'Rise and shine! Breakfast\nis almost ready!',
    hello: 'Good morning!',
  },
  ja: {
    personality: '性格',
    traits: ['明るい', '世話好き', '照れ屋'],
    speech: '話し方',
    sample: '「まかせて、キャプテン！」',
    before: 'おはようございます。',
    after: 'おはよ、お寝坊さん！\nいい夢は見られた？',
    edited: '編集済み',
    save: '保存',
    learned: '話し方を覚えたよ！',
    reply: 'おはよー！朝ごはん、\nもうすぐできるよ！',
    hello: 'おはよう！',
  },
} as const;

const panel = (width: number, height: number, look: Look) =>
  rect(
    0,
    0,
    width,
    height,
    0,
    `fill="${look === dark ? linear(['#2C2136', '#1F1726']) : linear(['#F7ECFB', '#FFF0E6'], -35)}"`,
  );

const bubbleLook = (look: Look): Look => ({ ...look, field: look.raised });

/** The guide lays a portrait over the upper left corner, so the panel starts to its right. */
function setting(language: Language, look: Look): string {
  const { personality, traits, speech, sample } = words[language];
  return [
    panel(261, 163, look),
    lifted(rect(34, 14, 215, 135, 14, `fill="${look.raised}"`), 4, 0.14),
    text(48, 36, personality, { size: 12, fill: look.text }),
    ...chips(48, 46, traits, look, 2),
    text(48, 96, speech, { size: 12, fill: look.text }),
    rect(48, 105, 188, 30, 9, `fill="${look.field}"`),
    text(58, 124, sample, { size: 11, fill: look.text, weight: 400 }),
  ].join('');
}

function tuning(language: Language, look: Look): string {
  const { before, after, edited, learned } = words[language];
  const inner = bubbleLook(look);
  const beforeEnd = 62 + textWidth(before, 12) + 28;
  const afterEnd = 62 + textWidth(after, 13) + 28;
  return [
    panel(342, 216, look),
    avatar(32, 40, 18, person('mira', { mood: 'calm' }), '#FFE2D2'),
    message(62, 20, before, inner),
    path(`M74 36.5 H${beforeEnd - 12}`, `stroke="${colors.coral}" stroke-width="2"`),
    circle(beforeEnd + 20, 36, 14, `fill="${colors.coral}"`),
    pencil(beforeEnd + 19.5, 36.5, 15, '#fff'),
    path(
      'M104 61 v11 m-5 -5 l5 5 l5 -5',
      `fill="none" stroke="${look.muted}" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round"`,
    ),
    avatar(32, 112, 18, person('mira', { mood: 'joy' }), '#FFE2D2'),
    message(62, 82, after, inner, false, 13),
    text(afterEnd + 7, 130, edited, { size: 10, fill: look.muted }),
    lifted(rect(62, 162, 190, 34, 17, `fill="${linear(['#A93BE6', '#7A08B4'])}"`), 4, 0.24),
    heart(84, 179.5, 12, '#FFD0C4'),
    text(166, 183.5, learned, { size: 12, fill: '#fff', anchor: 'middle' }),
    sparkle(306, 44, 9, colors.sun),
    sparkle(284, 178, 7, colors.coral),
    sparkle(322, 84, 6, colors.violetLight),
  ].join('');
}

/** A message is being rewritten, and the next one already sounds like it. */
function nurture(language: Language, look: Look): string {
  const { before, after, save, hello, reply } = words[language];
  const inner = bubbleLook(look);
  const lastLine = after.split('\n').at(-1)!;
  return [
    clipped(rect(0, 0, 280, 264, 18, ''), panel(280, 264, look)),
    avatar(30, 36, 16, person('mira'), '#FFE2D2'),
    message(54, 18, before, inner),
    lifted(
      rect(20, 66, 240, 92, 14, `fill="${look.raised}" stroke="${look.primary}" stroke-width="2"`),
      5,
      0.2,
    ),
    text(36, 94, after, { size: 12.5, fill: look.text, weight: 400, lineHeight: 1.5 }),
    rect(38 + textWidth(lastLine, 12.5), 102, 1.8, 15, 0.9, `fill="${look.primary}"`),
    button(190, 123, 58, 26, save, look.primary),
    circle(242, 66, 14, `fill="${colors.coral}"`),
    pencil(241.5, 66.5, 15, '#fff'),
    message(260, 172, hello, look, true),
    avatar(30, 230, 16, person('mira', { mood: 'joy' }), '#FFE2D2'),
    message(54, 208, reply, inner, false, 11),
    heart(246, 234, 13, colors.coral),
    heart(258, 218, 8, colors.pink),
  ].join('');
}

const themes = [
  ['light', light],
  ['dark', dark],
] as const;

export const chat: readonly Picture[] = [
  {
    file: `${images}/onboarding/chat/chat_avatar_icon.png`,
    width: 106,
    height: 106,
    content: illustration(
      { x: 0, y: 0, width: 106, height: 106 },
      'sakura',
      person('mira', { mood: 'laugh' }),
      2.1,
    ),
  },
  ...themes.flatMap(([theme, look]) =>
    languages.flatMap((language) => {
      const folder = `${images}/onboarding/chat/${theme}`;
      const suffix = language === 'ja' ? 'jp' : 'en';
      return [
        {
          file: `${folder}/setting_${suffix}.png`,
          width: 261,
          height: 163,
          content: setting(language, look),
        },
        {
          file: `${folder}/tuning_${suffix}.png`,
          width: 342,
          height: 216,
          content: tuning(language, look),
        },
        {
          file: `${images}/chat_onboarding_${language}_${theme}.png`,
          width: 280,
          height: 264,
          content: nurture(language, look),
        },
      ];
    }),
  ),
];
