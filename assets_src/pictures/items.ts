import { character, looks, person } from '../kit/cast';
import { colors } from '../kit/colors';
import { images, type Picture } from '../kit/picture';
import { scatter, sparkle } from '../kit/scenes';
import { at, circle, clipped, linear, path, rect, silhouette } from '../kit/svg';

/** A cut stone in a field of 170 by 140. */
export function diamond([pale, light, base, deep]: readonly [
  string,
  string,
  string,
  string,
]): string {
  const outline = 'M40 10 L130 10 L162 52 L85 130 L8 52Z';
  return [
    path(outline, `fill="${base}" stroke="${deep}" stroke-width="13" stroke-linejoin="round"`),
    path(outline, `fill="${base}" stroke="${base}" stroke-width="4" stroke-linejoin="round"`),
    path('M40 10 L8 52 L50 52Z', `fill="${light}"`),
    path('M40 10 L85 10 L50 52Z M85 10 L120 52 L50 52Z', `fill="${pale}"`),
    path('M85 10 L130 10 L120 52Z', `fill="${light}"`),
    path('M130 10 L162 52 L120 52Z', `fill="${base}"`),
    path('M8 52 L50 52 L85 130Z', `fill="${base}"`),
    path('M50 52 L120 52 L85 130Z', `fill="${linear([light, base])}"`),
    path('M120 52 L162 52 L85 130Z', `fill="${deep}" fill-opacity=".75"`),
    path('M48 20 L72 20 L46 44Z', 'fill="#fff" fill-opacity=".85"'),
  ].join('');
}

export const blueStone = ['#E2F4FF', '#8FD0FF', '#4AA3F7', '#2B6FD6'] as const;
const orangeStone = ['#FFF0CF', '#FFC56B', '#FF943D', '#E2641C'] as const;

/** The card that allows one more character. */
function pass(tones: readonly [string, string, string], trim: string): string {
  const lines = scatter(7, 17)
    .map(([x], i) =>
      path(
        `M${-20 + i * 16} 50 L${10 + i * 16 + x * 4} -6`,
        `stroke="#fff" stroke-opacity="${0.05 + x * 0.06}" stroke-width="5"`,
      ),
    )
    .join('');
  return [
    rect(0, 0, 60, 40, 0, `fill="${linear(tones, -50)}"`),
    lines,
    rect(2.5, 2.5, 55, 35, 3.5, `fill="none" stroke="${trim}" stroke-width="1"`),
    circle(19, 20, 11.5, `fill="${trim}"`),
    clipped(
      circle(19, 20, 10.3, ''),
      `${circle(19, 20, 10.3, `fill="${tones[1]}"`)}${at({ x: 19, y: 19.4, scale: 0.058 }, silhouette(trim, character(looks.mira)))}`,
    ),
    rect(35, 13, 17, 3, 1.5, `fill="${trim}"`),
    rect(35, 19, 13, 2.4, 1.2, `fill="${trim}" fill-opacity=".6"`),
    sparkle(49, 28, 4.4, trim),
  ].join('');
}

const ticket =
  'M3 0 H25 Q28 0 28 3 V5.4 A2.6 2.6 0 0 0 28 10.6 V13 Q28 16 25 16 H3 Q0 16 0 13 V10.6 A2.6 2.6 0 0 0 0 5.4 V3 Q0 0 3 0Z';

const defaultIcon = [
  rect(0, 0, 96, 96, 0, `fill="${linear(['#EBD9F4', '#D8BCE8'])}"`),
  circle(48, 40, 33, 'fill="#fff" fill-opacity=".28"'),
  path('M18 100 C18 74 30 66 48 66 C66 66 78 74 78 100Z', 'fill="#A98ABF"'),
  path(
    'M28 46 C22 14 74 14 68 46 C70 58 72 64 74 68 C64 72 32 72 22 68 C24 64 26 58 28 46Z',
    'fill="#8F6BAA"',
  ),
  path('M41 56 h14 v12 q-7 6 -14 0Z', 'fill="#EBD9F4"'),
  path('M32 42 C32 60 42 64 48 64 C54 64 64 60 64 42 C64 26 32 26 32 42Z', 'fill="#FBF4FF"'),
  path(
    'M29 46 C26 20 70 20 67 46 C64 42 62 38 60 34 C54 40 40 42 36 36 C34 40 32 44 29 46Z',
    'fill="#8F6BAA"',
  ),
].join('');

const giftWall = [
  rect(0, 0, 360, 180, 0, `fill="${linear(['#8E1FC4', '#6A06A8'])}"`),

  ...scatter(15, 8).map(([x, y, z], i) =>
    at(
      {
        x: (i % 5) * 78 + x * 34,
        y: Math.floor(i / 5) * 62 - 12 + y * 24,
        scale: 0.14 + z * 0.16,
        turn: z * 50 - 25,
      },
      `<g opacity="${0.4 + z * 0.6}">${diamond(i % 4 === 3 ? orangeStone : blueStone)}</g>`,
    ),
  ),
  ...scatter(22, 19).map(([x, y, z]) => sparkle(x * 360, y * 180, 2 + z * 6, '#FFE9B0')),
].join('');

/** A broken picture, and someone who has just noticed. */
const brokenPicture = [
  '<ellipse cx="120" cy="178" rx="104" ry="15" fill="#A753CD" fill-opacity=".18"/>',
  circle(120, 96, 84, `fill="${linear([colors.mist, '#FFE2D2'], -35)}"`),
  clipped(
    path('M0 0 H240 V96 H204 A84 84 0 0 1 36 96 H0Z', ''),
    at({ x: 120, y: 78, scale: 0.56 }, person('mira', { mood: 'surprise', accessories: [] })),
  ),
  at(
    { x: 76, y: 143, turn: -5 },
    `${path('M-44 -31 H34 L20 -12 L34 4 L18 20 L28 33 H-44 Q-50 33 -50 27 V-25 Q-50 -31 -44 -31Z', 'fill="#fff" stroke="#C084DB" stroke-width="3" stroke-linejoin="round"')}${circle(-28, -12, 7, `fill="${colors.sun}"`)}${path('M-42 24 L-18 0 L0 16 L8 8 L16 20 L20 24Z', `fill="${colors.lilac}"`)}`,
  ),
  at(
    { x: 168, y: 146, turn: 7 },
    `${path('M-36 -31 H38 Q44 -31 44 -25 V27 Q44 33 38 33 H-42 L-52 20 L-36 4 L-50 -12Z', 'fill="#fff" stroke="#C084DB" stroke-width="3" stroke-linejoin="round"')}${path('M-40 24 L-30 10 L-14 -10 L12 24Z M4 24 L22 4 L36 24Z', `fill="${colors.lilac}"`)}`,
  ),
  at(
    { x: 199, y: 42, turn: 10 },
    `${path('M0 -25 C20 -25 28 -12 28 0 C28 14 16 23 0 23 C-5 23 -9 22 -13 21 L-29 29 L-23 13 C-27 9 -28 4 -28 0 C-28 -12 -20 -25 0 -25Z', `fill="${colors.coral}"`)}${rect(-3, -14, 6, 18, 3, 'fill="#fff"')}${circle(0, 11, 3.6, 'fill="#fff"')}`,
  ),
  sparkle(38, 52, 8, colors.sun),
  sparkle(26, 82, 5, colors.violetLight),
].join('');

export const items: readonly Picture[] = [
  ...(
    [
      ['blue', blueStone],
      ['orange', orangeStone],
    ] as const
  ).map(([name, stone]) => ({
    file: `${images}/items/diamond_${name}_v2.png`,
    width: 51,
    height: 42,
    content: at({ scale: 0.3 }, diamond(stone)),
    pixelsPerPoint: 4,
  })),
  {
    file: `${images}/items/ticket.png`,
    width: 28,
    height: 16,
    content: path(ticket, 'fill="#00C855"'),
    pixelsPerPoint: 9,
  },
  {
    file: `${images}/items/gray_arrow.png`,
    width: 28,
    height: 24,
    content: path(
      'M3 9.5 H14 V4.6 Q14 2 16.2 3.6 L25.6 10.6 Q27.4 12 25.6 13.4 L16.2 20.4 Q14 22 14 19.4 V14.5 H3 Q1.4 14.5 1.4 13 V11 Q1.4 9.5 3 9.5Z',
      'fill="#A9A2AE"',
    ),
  },
  { file: `${images}/items/default_icon.jpg`, width: 96, height: 96, content: defaultIcon },
  {
    file: `${images}/items/character_pass_brown.jpg`,
    width: 60,
    height: 40,
    content: pass(['#B97A4E', '#8F5432', '#6A381F'], '#FFE0B8'),
    pixelsPerPoint: 4,
  },
  {
    file: `${images}/items/character_pass_black.jpg`,
    width: 60,
    height: 40,
    content: pass(['#4B4056', '#2A2233', '#15101B'], '#FFD27A'),
    pixelsPerPoint: 4,
  },
  { file: `${images}/invite/diamond_background.png`, width: 360, height: 180, content: giftWall },
  { file: `${images}/error_image.png`, width: 240, height: 196, content: brokenPicture },
];
