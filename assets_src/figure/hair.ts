import { colors, mix } from '../kit/colors';
import { clipped, linear, path } from '../kit/svg';
import { bothSides, fill, line, oval, WHITE } from './brush';
import { bangsShape, cuts, hairPoints } from './cuts';
import type { Cut, Look } from './look';
import { hairTones, type Tones } from './palette';

const earsShow: readonly Cut[] = ['short', 'spiky', 'tousled', 'lowTail', 'topknot'];

const SHINE =
  'M-72 -52 Q-56 -84 -18 -91 L-22 -78 L-30 -82 L-36 -70 L-44 -75 Q-58 -64 -64 -48Z M4 -92 Q34 -90 54 -72 L44 -68 L38 -76 L28 -73 L22 -81 L6 -80Z';
const GLOSS = 'M-80 -50 Q0 -96 80 -50';
const STRANDS = 'M8 -112 Q38 -84 43 -34 M30 -110 Q74 -80 80 -10';
const STRANDS_BEHIND = 'M90 40 Q92 130 104 226 M128 -56 Q152 -10 140 70 M144 90 Q148 120 142 160';
const STREAKS =
  'M14 -112 Q62 -82 58 0 L40 0 Q50 -70 14 -112Z M52 -98 Q96 -54 84 50 L76 50 Q86 -50 52 -98Z';
const STREAKS_BEHIND =
  'M92 -60 Q96 100 118 260 L102 260 Q82 100 92 -60Z M110 -110 Q170 -20 146 200 L134 200 Q150 0 110 -110Z';
const INNER =
  'M0 10 L84 10 Q84 130 104 270 L0 270Z M122 -30 Q116 90 150 220 L112 220 Q100 120 122 -30Z';
const INNER_LOCK = 'M70 -44 Q92 -10 86 150 L56 150Z';

export function tonesOfHair({ hair }: Look, index = 0): Tones {
  return hairTones[hair[index] ?? hair.at(-1) ?? 'violet'];
}

/** The outline of the hair over the forehead, which also casts its shadow on the face. */
export function fringeOf({ bangs, cut }: Look): string {
  return bangsShape(bangs, earsShow.includes(cut) ? 16 : 50);
}

export function hairBehind(look: Look): string {
  const shapes = cuts[look.cut].behind ?? [];
  const [, base, dark] = tonesOfHair(look);
  const second = tonesOfHair(look, 1);
  const details = [
    dyed(look, bothSides(fill(INNER, second[1])), bothSides(fill(STREAKS_BEHIND, second[1]))),
    fill(oval(0, 70, 66, 110), colors.violetDeep, 0.16),
    bothSides(line(STRANDS_BEHIND, dark, 3, 0.45)),
  ];
  return strands(shapes, paintOf(look, base, mix(base, dark, 0.7), 55), details.join(''));
}

export function hairDraped(look: Look): string {
  const { draped = [], ties = [] } = cuts[look.cut];
  const [, base, dark] = tonesOfHair(look);
  const paint = paintOf(look, mix(base, dark, 0.35), base, 45);
  return strands(draped, paint) + ties.map((tie) => fill(tie, colors.coral)).join('');
}

export function hairInFront(look: Look): string {
  const [light, base, dark] = tonesOfHair(look);
  const second = tonesOfHair(look, 1);
  const paint = paintOf(look, base, mix(base, light, 0.5), 48);
  const extras = [cuts[look.cut], ...look.hairPoints.map((point) => hairPoints[point])];
  const details = [
    dyed(look, bothSides(fill(INNER_LOCK, second[1])), bothSides(fill(STREAKS, second[1]))),
    bothSides(line(STRANDS, dark, 2.5, 0.3)),
    look.hairPoints.includes('gloss')
      ? line(GLOSS, light, 20, 0.7) +
        path(
          GLOSS,
          `fill="none" stroke="${WHITE}" stroke-width="9" stroke-dasharray="22 6 6 6" opacity=".85"`,
        )
      : fill(SHINE, light, 0.8),
  ];
  const tufts = extras.flatMap((extra) => extra.tufts ?? []);
  const locks = extras.flatMap((extra) => extra.locks ?? []);
  return [
    strands(tufts, { ...paint, fill: base }),
    strands(locks, paint),
    strands([fringeOf(look)], paint, details.join('')),
  ].join('');
}

/** A thin darker edge keeps strands apart, and pale hair off a pale ground. */
function strands(shapes: readonly string[], paint: Paint, details = ''): string {
  const painted = shapes.map((shape) => line(shape, paint.edge, 3.5) + fill(shape, paint.fill));
  if (details === '') return painted.join('');
  return painted.join('') + clipped(shapes.map((shape) => path(shape, '')).join(''), details);
}

interface Paint {
  readonly fill: string;
  readonly edge: string;
}

/** From the roots to the ends, which begin at `ends` per cent of a strand's length. */
function paintOf(look: Look, top: string, bottom: string, ends: number): Paint {
  const [, base, dark] = tonesOfHair(look);
  const [second, third] = [tonesOfHair(look, 1)[1], tonesOfHair(look, 2)[1]];
  const stops =
    look.dye === 'tips'
      ? [`${top} ${ends}%`, `${second} ${ends + 24}%`]
      : look.dye === 'blend'
        ? [`${top} ${ends - 24}%`, `${second} ${ends + 4}%`, `${third} ${ends + 28}%`]
        : [`${top} ${ends - 15}%`, `${bottom} 100%`];
  return { fill: linear(stops), edge: mix(base, dark, 0.7) };
}

function dyed({ dye }: Look, inner: string, streaks: string): string {
  if (dye === 'inner') return inner;
  return dye === 'streaks' ? streaks : '';
}
