import { person } from '../kit/cast';
import { colors } from '../kit/colors';
import { images, type Language, languages, type Picture } from '../kit/picture';
import { illustration, scatter, sparkle } from '../kit/scenes';
import { backdrop, dark, type Look, light, phone, toggle } from '../kit/screen';
import { at, circle, clipped, path, rect, text } from '../kit/svg';

const words = {
  en: {
    feed: 'New',
    settings: 'Settings',
    rows: ['Notifications', 'Dark Mode', 'Privacy', 'Help'],
  },
  ja: { feed: '新着', settings: '設定', rows: ['通知', 'ダークモード', 'プライバシー', 'ヘルプ'] },
} as const;

function feed(language: Language, look: Look): string {
  const box = (x: number, y: number, height: number) => ({ x, y, width: 90, height, radius: 10 });
  return [
    text(12, 20, words[language].feed, { size: 14, fill: look.text }),
    rect(12, 27, 24, 3, 1.5, `fill="${look.primary}"`),
    illustration(box(10, 40, 130), 'sakura', person('mira', { mood: 'laugh' })),
    illustration(box(106, 40, 104), 'night', person('ren')),
    illustration(box(106, 150, 128), 'sunset', person('hana')),
    illustration(box(10, 176, 102), 'meadow', person('nori')),
    rect(0, 238, 210, 60, 0, `fill="${look.surface}"`),
    rect(0, 238, 210, 1, 0, `fill="${look.border}"`),
    ...[26, 64, 142, 180].map((x, i) =>
      circle(
        x,
        259,
        6,
        `fill="${i === 0 ? look.primary : look.muted}" fill-opacity="${i === 0 ? 1 : 0.45}"`,
      ),
    ),
    circle(103, 259, 14, `fill="${look.primary}"`),
    path('M97 259 h12 M103 253 v12', 'stroke="#fff" stroke-width="2.6" stroke-linecap="round"'),
  ].join('');
}

const sun = `${circle(0, 0, 12, `fill="${colors.sun}"`)}${[0, 45, 90, 135, 180, 225, 270, 315].map((turn) => `<rect x="-1.8" y="-23" width="3.6" height="7" rx="1.8" fill="${colors.sun}" transform="rotate(${turn})"/>`).join('')}`;
const moon = path('M8 -17 A18 18 0 1 0 17 9 A14.5 14.5 0 0 1 8 -17Z', 'fill="#FFE9B0"');

/** One screen in both looks, split along a slope. */
function bothLooks(language: Language): string {
  const evening = clipped(
    rect(43, 18, 214, 318, 34, ''),
    clipped(
      path('M230 0 L70 360 H300 V0Z', ''),
      at({ x: 43, y: 18 }, phone(214, 318, dark, feed(language, dark))),
    ),
  );
  return [
    backdrop(300, 360),
    at({ x: 43, y: 18 }, phone(214, 318, light, feed(language, light))),
    evening,
    at({ x: 32, y: 62 }, `${circle(0, 0, 27, 'fill="#fff"')}${sun}`),
    at({ x: 268, y: 292 }, `${circle(0, 0, 27, `fill="${colors.violetDeep}"`)}${moon}`),
    sparkle(268, 60, 8, colors.coral),
    sparkle(28, 290, 8, colors.violetLight),
  ].join('');
}

/** A bell, the moon, a lock and a question mark, in the order of the rows. */
const rowSigns = [
  'M-4.6 3 Q-3.4 1.6 -3.4 -1 Q-3.4 -5 0 -5 Q3.4 -5 3.4 -1 Q3.4 1.6 4.6 3Z M-1.4 4.4 H1.4',
  'M1.6 -4.6 A5 5 0 1 0 4.6 2.4 A4 4 0 0 1 1.6 -4.6Z',
  'M-3.6 -0.6 H3.6 V4.4 H-3.6Z M-2.2 -0.6 V-2.4 A2.2 2.2 0 0 1 2.2 -2.4 V-0.6',
  'M-2.2 -2.4 Q-2 -4.6 0.2 -4.6 Q2.4 -4.4 2.4 -2.4 Q2.2 -0.8 0 0.4 V1.4 M0 4.2 V4.3',
] as const;

function switchRow(language: Language): string {
  const { settings, rows } = words[language];
  const list = rows.map((row, i) => {
    const y = 58 + i * 48;
    const here = i === 1;
    return [
      here ? rect(8, y - 6, 190, 44, 12, `fill="${dark.accent}"`) : '',
      circle(28, y + 16, 10, `fill="${here ? dark.primary : dark.field}"`),
      at(
        { x: 28, y: y + 16 },
        path(
          rowSigns[i]!,
          `fill="none" stroke="${here ? '#fff' : dark.muted}" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"`,
        ),
      ),
      text(46, y + 20.5, row, { size: 12.5, fill: dark.text, weight: here ? 700 : 400 }),
      here
        ? toggle(144, y + 3, true, dark)
        : path(
            `M180 ${y + 11} l5 5 l-5 5`,
            `fill="none" stroke="${dark.muted}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"`,
          ),
    ].join('');
  });
  return [
    backdrop(300, 360),
    at(
      { x: 43, y: 18 },
      phone(
        214,
        318,
        dark,
        `${text(100, 22, settings, { size: 14, fill: dark.text, anchor: 'middle' })}${rect(0, 38, 210, 1, 0, `fill="${dark.border}"`)}${list.join('')}`,
      ),
    ),
    ...scatter(9, 27).map(([x, y, z]) =>
      sparkle(x < 0.5 ? 12 + x * 50 : 262 + x * 24, 40 + y * 280, 3 + z * 5, colors.sun),
    ),
    at({ x: 262, y: 78, turn: 8 }, `${circle(0, 0, 29, `fill="${colors.violetDeep}"`)}${moon}`),
  ].join('');
}

export const darkMode: readonly Picture[] = languages.flatMap((language) => [
  {
    file: `${images}/onboarding/dark_mode/darkmode01_${language}.png`,
    width: 300,
    height: 360,
    content: bothLooks(language),
  },
  {
    file: `${images}/onboarding/dark_mode/darkmode02_${language}.png`,
    width: 300,
    height: 360,
    content: switchRow(language),
  },
]);
