/*
 * Builds the festive pictures: a party popper with its mirror image, a decorated belt and two
 * small ribbons. The belt and the small ribbons share one ribbon function that works from
 * proportions, so the same shape serves 360 by 56 and 44 by 17. The finished SVG strings are put
 * in a list with their files and sizes.
 */
import { colors } from '../kit/colors';
import { images, type Picture } from '../kit/picture';
import { scatter, sparkle } from '../kit/scenes';
import { at, circle, clipped, linear, path, rect } from '../kit/svg';

/**
 * The popper picks from these by i % 6, so the list must keep six entries. Every third piece is a
 * circle, which therefore gets the first or the fourth colour.
 */
const paper = [colors.coral, colors.sun, colors.mint, colors.violetLight, colors.pink, colors.sky];

/** Streamers and paper fly to the upper right. */
const popper = [
  path(
    'M44 62 C62 50 46 34 64 24 C78 16 68 10 80 5',
    `fill="none" stroke="${colors.pink}" stroke-width="4" stroke-linecap="round"`,
  ),
  path(
    'M52 70 C70 70 66 52 84 54 C92 54 90 45 95 42',
    `fill="none" stroke="${colors.mint}" stroke-width="4" stroke-linecap="round"`,
  ),
  path(
    'M38 56 C44 44 30 34 40 22 C46 14 40 10 44 5',
    `fill="none" stroke="${colors.sun}" stroke-width="4" stroke-linecap="round"`,
  ),
  ...scatter(20, 43).map(([x, y, z], i) =>
    at(
      { x: 36 + x * 57, y: 64 - y * 56 - x * 2, turn: z * 180 },
      i % 3 === 0
        ? circle(0, 0, 2.6, `fill="${paper[i % 6]}"`)
        : rect(-3.4, -2, 6.8, 4, 1, `fill="${paper[i % 6]}"`),
    ),
  ),
  clipped(
    path('M5 92 L33 47 Q52 51 53 68 L9 96 Q3 98 5 92Z', ''),
    `${rect(0, 40, 60, 60, 0, `fill="${linear(['#A93BE6', '#6A06A8'])}"`)}${path('M10 70 L36 96 M22 52 L56 86 M2 84 L16 98', `stroke="${colors.sun}" stroke-width="6"`)}`,
  ),
  `<ellipse cx="43" cy="57.5" rx="14.5" ry="7.5" fill="#4A0780" transform="rotate(47 43 57.5)"/>`,
].join('');

/**
 * Needs three tones: light, base and deep. The tails hang lower than the band by fold, and the
 * band is painted last to cover their inner ends, leaving the dark triangle visible as the turned
 * cloth. The tail is limited by height or width: 360 by 56 gives 53.2 from the height, 44 by 17
 * gives 7.92 from the width.
 */
function ribbon(width: number, height: number, [light, base, deep]: readonly string[]): string {
  const fold = height * 0.18;
  const tail = Math.min(height * 0.95, width * 0.18);
  const end = `M0 ${fold} H${tail} V${height} H0 L${tail * 0.35} ${(height + fold) / 2}Z`;
  const knot = `M${tail * 0.62} ${height - fold} H${tail} V${height}Z`;
  const side = `${path(end, `fill="${base}"`)}${path(knot, `fill="${deep}"`)}`;
  return [
    side,
    at({ x: width, flip: true }, side),
    rect(
      tail * 0.62,
      0,
      width - tail * 1.24,
      height - fold,
      1,
      `fill="${linear([light!, base!])}"`,
    ),
  ].join('');
}

/**
 * The seven ornaments mirror each other around 180, with the star in the middle. They sit at 22,
 * about half the height of the band, which ends near 46, not at 56.
 */
const belt = [
  ribbon(360, 56, ['#FF9585', '#F0604F', '#A93A3A']),
  path('M38 6 H322 M38 38 H322', 'stroke="#FFE0B8" stroke-width="2" stroke-dasharray="7 5"'),
  ...[80, 113, 146, 180, 214, 247, 280].map((x, i) =>
    i === 3
      ? at(
          { x, y: 22 },
          path(
            'M0 -13 L3.9 -4.4 L13 -3.6 L6 2.8 L8.2 12 L0 7 L-8.2 12 L-6 2.8 L-13 -3.6 L-3.9 -4.4Z',
            'fill="#FFE27A"',
          ),
        )
      : sparkle(x, 22, i % 2 === 0 ? 6 : 9, '#FFF1D6'),
  ),
].join('');

export const party: readonly Picture[] = [
  { file: `${images}/celebrate/popper_left.png`, width: 100, height: 100, content: popper },
  {
    file: `${images}/celebrate/popper_right.png`,
    width: 100,
    height: 100,
    content: at({ x: 100, flip: true }, popper),
  },
  { file: `${images}/celebrate/belt.png`, width: 360, height: 56, content: belt },
  {
    file: `${images}/daily_bonus/daily_bonus_ribbon.png`,
    width: 44,
    height: 17,
    content: ribbon(44, 17, ['#A93BE6', '#7A08B4', '#4A0780']),
    pixelsPerPoint: 5,
  },
  {
    file: `${images}/contest/halloween_2024/daily_bonus/ribbon.png`,
    width: 44,
    height: 17,
    content: ribbon(44, 17, ['#FF9440', '#E5660F', '#9C3F08']),
    pixelsPerPoint: 5,
  },
];
