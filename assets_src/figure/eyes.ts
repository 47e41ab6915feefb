import { at, clipped, linear, path } from '../kit/svg';
import { bothSides, fill, line, oval, STAR, WHITE } from './brush';
import type { Age, EyeMark, EyeShape, Look } from './look';
import { eyeTones } from './palette';

const LASH = '#3A2148';
const APART = 37;
const HEART = 'M0 14 C-26 -4 -12 -20 0 -7 C12 -20 26 -4 0 14Z';

/** The heights of the upper lid from the nose outwards, and that of the lower one. */
type Lids = readonly [inner: number, rise: number, fall: number, outer: number, bottom: number];

const lids: Readonly<Record<EyeShape, Lids>> = {
  round: [10, -9, -10, 13, 41],
  upturned: [18, 0, -9, 2, 39],
  droopy: [7, -9, -3, 23, 41],
  narrow: [15, 4, 2, 10, 34],
  sleepy: [13, 10, 10, 14, 40],
  wide: [9, -17, -17, 11, 44],
};

const heights: Readonly<Record<Age, number>> = { youthful: 1.1, adult: 0.98, mature: 0.84 };

export function eyes(look: Look): string {
  const height = heights[look.age] * (look.gender === 'male' ? 0.9 : 1);
  return ([-1, 1] as const)
    .map((side) => {
      const isShut = look.mood === 'joy' || (look.mood === 'wink' && side === 1);
      const eye = isShut ? shutEye(look) : openEye(look, side);
      return `<g transform="translate(${side * APART} ${20 * (1 - height)}) scale(${side} ${height})">${eye}</g>`;
    })
    .join('');
}

function shutEye({ gender }: Look): string {
  return line(`M-17 25 Q0 4 19 24${gender === 'female' ? ' L25 20' : ''}`, LASH, 6);
}

/** Drawn as the eye on the right. The light on it comes from the left for both. */
function openEye(look: Look, side: 1 | -1): string {
  const [inner, rise, fall, outer, bottom] = lids[look.eyeShape];
  const [light, base, dark] = eyeTones[look.eyes.at(side === 1 ? -1 : 0) ?? 'amber'];
  const lid = `M-19 ${inner} C-13 ${rise} 14 ${fall} 22 ${outer}`;
  const opening = `${lid} C23 ${bottom - 6} 12 ${bottom} 0 ${bottom} C-12 ${bottom} -20 ${bottom - 8} -19 ${inner}Z`;
  const top = (rise + fall) * 0.375 + (inner + outer) * 0.125;
  const middle = (top + bottom) / 2;
  const ball = [
    fill(opening, WHITE),
    fill(
      oval(-1, middle - 1, 16, (bottom - top) / 2 + 3),
      linear([`${dark} 12%`, `${base} 58%`, `${light} 100%`]),
    ),
    fill(oval(-1, middle - 1, 7, (bottom - top) / 4), dark, 0.75),
    line(lid, dark, 9, 0.22),
    at({ x: -1, y: middle + 2, flip: side === -1 }, sparkle(look.eyeMarks, top - middle)),
  ];
  return [
    look.eyeMarks.includes('eyeshadow') ? at({ x: 3, y: -4 }, line(lid, '#F0608F', 14, 0.6)) : '',
    clipped(path(opening, ''), ball.join('')),
    fill(`${lid} L25 ${outer - 1} C19 ${fall - 10} -14 ${rise - 8} -19 ${inner}Z`, LASH),
    line(lid, LASH, 2),
    look.gender === 'female'
      ? at({ x: 20, y: outer - 5 }, fill('M-5 -6 Q4 0 12 -5 Q10 6 1 7Z', LASH))
      : '',
  ].join('');
}

function sparkle(marks: readonly EyeMark[], top: number): string {
  const hasStars = marks.includes('stars');
  const hasHearts = marks.includes('hearts');
  if (!hasStars && !hasHearts) {
    return fill(oval(-6, top + 9, 6.2), '#fff') + fill(oval(6.5, 8, 3), '#fff', 0.9);
  }
  return [
    hasHearts ? at({ y: -1, scale: 0.85 }, fill(HEART, '#FF8FC0') + line(HEART, WHITE, 2)) : '',
    hasStars ? at({ y: -1, scale: hasHearts ? 0.3 : 0.66 }, fill(STAR, '#FFFBD6')) : '',
    fill(oval(-9, top + 7, 3), '#fff'),
  ].join('');
}

/** Brows lie over the hair, as they are drawn in comics. */
export function brows({ gender, mood }: Look, color: string): string {
  const brow = gender === 'male' ? 'M22 -18 Q40 -25 56 -18' : 'M26 -22 Q42 -28 55 -19';
  const lift = mood === 'surprise' ? -7 : 0;
  return at({ y: lift }, bothSides(line(brow, color, gender === 'male' ? 5 : 3.5, 0.85)));
}

export function eyepatch({ eyeMarks }: Look): string {
  if (!eyeMarks.includes('eyepatch')) return '';
  return (
    line('M-40 -44 L20 2 M56 24 L76 30', '#2F2A3F', 4) +
    fill('M13 -4 Q40 -14 66 0 C68 34 54 47 38 47 C22 47 10 30 13 -4Z', '#2F2A3F') +
    at({ x: 39, y: 18, scale: 0.55 }, fill(HEART, '#FF8FB8'))
  );
}

export function glasses({ eyeMarks }: Look): string {
  const frame = (lens: string, color: string) =>
    bothSides(
      fill(lens, '#fff', 0.16) + line(`${lens} M0 12 Q6 12 10 15 M65 14 L76 10`, color, 3.5),
    );
  return [
    eyeMarks.includes('glasses') ? frame(oval(38, 19, 28, 27), '#8A4B2E') : '',
    eyeMarks.includes('squareGlasses')
      ? frame(
          'M18 -2 L58 -2 Q66 -2 66 6 L64 32 Q63 42 54 42 L21 42 Q12 42 11 32 L10 6 Q10 -2 18 -2Z',
          '#33305C',
        )
      : '',
  ].join('');
}
