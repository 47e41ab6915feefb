import { mix } from '../kit/colors';
import { at, clipped, path, radial } from '../kit/svg';
import { bothSides, fill, line, oval, WHITE } from './brush';
import { eyepatch, eyes } from './eyes';
import { fringeOf, tonesOfHair } from './hair';
import type { Age, Charm, Look, Mood } from './look';
import { skinTones } from './palette';

const LIP = '#9C4A4F';
const MOLE = '#5A2F35';
const BLUSH = '#FF7F8A';
const EAR_LINING = '#FFC4CF';

const chins: Readonly<Record<Age, number>> = { youthful: 86, adult: 92, mature: 99 };

const OPEN_MOUTH = 'M-13 52 Q0 56 13 52 Q12 70 0 70 Q-12 70 -13 52Z';
const openMouth =
  fill(OPEN_MOUTH, '#A63B4E') + clipped(path(OPEN_MOUTH, ''), fill(oval(0, 70, 10, 8), '#FF9A9A'));

const mouths: Readonly<Record<Mood, string>> = {
  smile: line('M-10 55 Q0 64 10 55', LIP, 3.5),
  calm: line('M-7 57 Q0 60 7 57', LIP, 3.5),
  surprise: fill(oval(0, 60, 6, 7.5), '#A63B4E'),
  laugh: openMouth,
  joy: openMouth,
  wink: openMouth,
};

const FANG = 'M3.5 58.5 L9.5 56 L8 63.5Z';

const charms: Readonly<Record<Charm, string>> = {
  freckles: bothSides(
    fill(
      [
        oval(34, 48, 1.8),
        oval(43, 51, 1.8),
        oval(51, 46, 1.8),
        oval(24, 45, 1.5),
        oval(52, 54, 1.5),
      ].join(''),
      '#A85F3C',
      0.8,
    ),
  ),
  eyeMole: fill(oval(-54, 46, 2.8), MOLE),
  lipMole: fill(oval(21, 66, 2.6), MOLE),
  fang: fill(FANG, WHITE) + line(FANG, LIP, 1),
  blush: bothSides(
    fill(oval(47, 48, 18, 10), BLUSH, 0.55) +
      line('M39 52 l4 -8 M47 52 l4 -8 M55 51 l4 -8', '#E5556B', 2),
  ),
  plaster: at(
    { x: -42, y: 53, turn: 18 },
    line('M-11 0 H11', '#E8B070', 12) + fill('M-5 -6 H5 V6 H-5Z', '#FFF1DC'),
  ),
  scar: line('M54 42 L38 62 M42 47 L52 54 M37 53 L46 60', '#B85560', 2.4),
  whiskers: bothSides(line('M44 46 L64 42 M44 52 L61 52 M42 58 L54 61', LIP, 2.2, 0.85)),
};

export function face(look: Look): string {
  const [light, base, shade] = skinTones[look.skin];
  const chin = chins[look.age];
  const jaw = look.gender === 'male' ? 40 : 36;
  const outline = `M-77 -14 C-79 26 -66 52 ${-jaw} 70 Q0 ${chin} ${jaw} 70 C66 52 79 26 77 -14 C76 -112 -76 -112 -77 -14Z`;
  const shadows =
    at({ y: 9 }, fill(fringeOf(look), shade, 0.55)) +
    bothSides(
      fill(
        oval(49, 47, 20, 13),
        radial([`${BLUSH} 0% ${look.gender === 'male' ? 0.35 : 0.6}`, `${BLUSH} 100% 0`]),
      ),
    );
  return [
    fill(outline, radial([light, `${light} 65%`, base], 0.5, 0.5, 0.62)),
    clipped(path(outline, ''), shadows),
    eyes(look),
    line('M-2 42 Q0.5 44.5 3 42', shade, 3),
    mouths[look.mood],
    ...look.charms.map((charm) => charms[charm]),
    eyepatch(look),
  ].join('');
}

/** Ears of skin sit beside the face, ears of fur on top of the hair. */
export function ears(look: Look): string {
  const [, skin, shade] = skinTones[look.skin];
  const [light, base, dark] = tonesOfHair(look);
  const furred = (outer: string, inner: string, lining = EAR_LINING) =>
    line(outer, mix(base, dark, 0.7), 3.5) + fill(outer, base) + fill(inner, lining);
  const shapes = {
    human: fill(oval(78, 22, 12, 16), skin) + line('M81 15 Q86 22 80 30', shade, 2.5),
    elf:
      fill('M72 4 C96 0 120 -10 138 -24 C130 12 106 38 72 40Z', skin) +
      fill('M84 14 C98 11 110 5 121 -3 C112 16 100 26 84 29Z', shade, 0.7),
    cat: furred(
      'M26 -114 C44 -138 66 -156 88 -162 C100 -134 100 -100 90 -66Z',
      'M46 -108 C56 -124 68 -136 81 -143 C87 -124 87 -104 82 -84Z',
    ),
    fox:
      furred(
        'M22 -114 C36 -152 66 -182 98 -194 C116 -150 112 -100 90 -60Z',
        'M44 -106 C54 -134 72 -156 91 -168 C100 -138 96 -106 84 -80Z',
        WHITE,
      ) + fill('M74 -181 Q86 -190 98 -194 Q104 -178 107 -162 Q94 -178 74 -181Z', dark),
    rabbit: furred(
      'M22 -112 C10 -160 30 -208 62 -212 C90 -196 82 -140 58 -100Z',
      'M34 -112 C28 -150 40 -186 59 -194 C72 -176 66 -140 50 -108Z',
    ),
    bear: furred(oval(70, -104, 30), oval(72, -106, 17), mix(light, EAR_LINING, 0.6)),
  };
  return bothSides(shapes[look.ears]);
}
