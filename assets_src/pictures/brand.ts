import { person } from '../kit/cast';
import { colors } from '../kit/colors';
import { images, type Picture } from '../kit/picture';
import { sparkle } from '../kit/scenes';
import { at, circle, clipped, linear, path, radial, rect, text } from '../kit/svg';

/** The mark: a V folded from two strokes of the brush, with the spark of an idea between them. */
function mark(first: string, second: string, spark: string): string {
  return [
    path(
      'M24 -27 L1 25',
      `fill="none" stroke="${second}" stroke-width="18" stroke-linecap="round"`,
    ),
    path(
      'M-24 -27 L-1 25',
      `fill="none" stroke="${first}" stroke-width="18" stroke-linecap="round"`,
    ),
    sparkle(0, -27, 12, spark),
  ].join('');
}

const ground = linear(['#A93BE6', '#7A08B4 55%', '#5A0496'], -30);
const warm = linear(['#FFD36B', '#FF7A6B']);

const glow = circle(22, 14, 62, `fill="${radial(['#FFB08A 0% 0.55', '#FFB08A 100% 0'])}"`);

function icon(shape: string, scale: number): string {
  return [shape, clipped(shape, glow), brightMark(scale)].join('');
}

function brightMark(scale: number): string {
  return at({ x: 50, y: 51, scale }, mark('#FFFFFF', warm, '#FFE9B0'));
}

const round = icon(circle(50, 50, 50, `fill="${ground}"`), 0.92);
const tile = icon(rect(0, 0, 100, 100, 23, `fill="${ground}"`), 1.02);
const fullBleed = icon(rect(0, 0, 100, 100, 0, `fill="${ground}"`), 0.82);

const name = linear(['#A23BDB', '#C23FB4 60%', '#F0607A'], -90);

const logo = [
  at({ x: 10.6, y: 24, scale: 0.25 }, mark('#A23BDB', warm, '#FFB22E')),
  text(19.8, 30.9, 'elmora', { size: 18.2, weight: 800, fill: name, spacing: -0.5 }),
].join('');

export const appIcons = { tile, fullBleed };

/** Android cuts its icons out of two layers, of which it shows the middle two thirds. */
export const androidIcon = {
  background: [rect(0, 0, 100, 100, 0, `fill="${ground}"`), glow].join(''),
  foreground: brightMark(0.56),
  /** As large as the one in index.html, which follows it. */
  splash: at({ x: 100 / 3, y: 100 / 3, scale: 1 / 3 }, tile),
  /** The system colours it. */
  notification: at({ x: 50, y: 54, scale: 1.3 }, mark('#FFF', '#FFF', '#FFF')),
};

export const brand: readonly Picture[] = [
  { file: `${images}/service_icon.png`, width: 100, height: 100, content: round },
  {
    file: `${images}/logo_remove_background.png`,
    width: 90,
    height: 48,
    content: logo,
    pixelsPerPoint: 5,
  },
  {
    file: `${images}/tarnvik_size1.png`,
    width: 96,
    height: 96,
    content: clipped(
      circle(48, 48, 48, ''),
      `${rect(0, 0, 96, 96, 0, `fill="${linear([colors.lilac, '#FFD9C6'], -30)}"`)}${at({ x: 48, y: 54, scale: 0.4 }, person('mira'))}`,
    ),
  },
];
