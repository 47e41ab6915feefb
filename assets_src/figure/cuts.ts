import { flipped, oval } from './brush';
import type { Bangs, Cut, HairPoint } from './look';

/** The outlines of hair, from the back to the front. */
export interface HairShapes {
  /** Behind the head and the body. */
  readonly behind?: readonly string[];
  /** On the shoulders, but behind the face. */
  readonly draped?: readonly string[];
  /** Hangs in front of the ears. */
  readonly locks?: readonly string[];
  /** Stands up from the roots, and has their colour. */
  readonly tufts?: readonly string[];
  /** Hair ties, each over a part behind or on the shoulders. */
  readonly ties?: readonly string[];
}

const pair = (shape: string) => [shape, flipped(shape)];

/** The top of the head, closed by an outline from its right end to its left. */
const crown = (below: string) => `M-98 0 C-108 -80 -60 -125 0 -125 C60 -125 108 -80 98 0 ${below}Z`;

/** The same from its right half, which runs down to the middle. */
function evenCrown(half: string): string {
  const right = `M0 -125 C60 -125 108 -80 98 0 ${half}`;
  return `${right} L-1 0Z ${flipped(`${right} L-1 0Z`)}`;
}

const tiedUp = evenCrown('C96 26 88 44 72 56 L0 60');

/** A braid that narrows on its way down, and the tuft at its end. */
function braid(x: number, y: number, lean: number, links: number, size: number): string[] {
  const [endX, endY] = [x + lean * links, y + size * 1.25 * (links - 0.4)];
  const tuft = `M${endX} ${endY} c${size} 12 ${size * 0.8} 30 0 46 c${-size * 0.8} -16 ${-size} -34 0 -46Z`;
  const chain = Array.from({ length: links }, (_, link) =>
    oval(x + lean * link + (link % 2 ? 3 : -3), y + size * 1.25 * link, size - link, size * 0.92),
  );
  return [tuft, ...chain.reverse()];
}

export const cuts: Readonly<Record<Cut, HairShapes>> = {
  long: {
    behind: [
      evenCrown(
        'C100 70 112 140 122 206 C124 226 118 240 108 252 L104 232 C100 248 90 258 76 262 L0 250',
      ),
    ],
  },
  wavy: {
    behind: [
      evenCrown(
        'C104 26 124 40 118 72 C114 96 142 112 134 146 C128 168 150 186 136 216 C128 234 108 240 112 256 C92 254 84 242 80 236 L0 240',
      ),
    ],
    draped: pair(
      'M84 20 C108 60 84 84 94 116 C102 146 80 168 66 180 C74 150 58 132 62 106 C66 80 56 60 84 20Z',
    ),
  },
  twintails: {
    behind: [
      ...pair(
        'M76 -84 C132 -122 176 -60 170 24 C166 90 184 140 150 206 C152 186 148 172 142 162 C140 180 132 196 120 206 C128 156 106 120 108 60 C110 10 100 -30 76 -84Z',
      ),
      tiedUp,
    ],
    ties: [oval(88, -80, 12, 15), oval(-88, -80, 12, 15)],
  },
  braids: {
    behind: [evenCrown('C100 36 96 56 80 72 L0 64')],
    draped: [...braid(74, 72, -1, 5, 21), ...braid(-74, 72, 1, 5, 21)],
    ties: [oval(69, 192, 11, 6), oval(-69, 192, 11, 6)],
  },
  ponytail: {
    behind: [
      'M44 -108 C76 -170 156 -140 156 -50 C156 30 136 80 158 140 C146 136 138 128 134 120 C136 156 126 186 102 208 C110 160 84 120 92 50 C98 0 90 -60 44 -108Z',
      tiedUp,
    ],
    ties: ['M50 -116 C60 -130 88 -112 84 -92 C72 -96 58 -104 50 -116Z'],
  },
  layered: {
    behind: [
      evenCrown(
        'C100 24 108 44 124 58 L106 58 C108 84 118 106 136 120 L114 120 C116 150 124 172 138 190 L112 184 C112 206 106 224 94 238 L84 216 L0 220',
      ),
    ],
  },
  lowTail: {
    behind: [tiedUp],
    draped: [
      'M30 60 C84 56 92 110 84 150 C80 180 84 204 66 232 C64 214 58 206 52 198 L48 212 C36 170 52 130 44 100Z',
    ],
    ties: ['M42 94 Q60 92 76 80 L82 93 Q64 106 46 106Z'],
  },
  bob: {
    behind: [evenCrown('C104 30 114 62 102 88 C94 106 72 112 52 106 L58 98 L0 100')],
  },
  buns: {
    behind: [
      oval(78, -104, 38),
      oval(-78, -104, 38),
      evenCrown('C100 36 96 66 78 92 L72 76 C64 88 52 92 40 92 L0 88'),
    ],
  },
  sideTail: {
    behind: [
      'M-80 -70 C-130 -104 -168 -50 -158 14 C-152 56 -164 84 -146 120 C-140 106 -138 98 -136 88 C-130 104 -120 114 -106 120 C-116 84 -100 60 -104 20Z',
      tiedUp,
    ],
    ties: [oval(-94, -66, 11, 15)],
  },
  wolf: {
    behind: [
      evenCrown(
        'C100 14 108 26 118 32 L98 38 C98 54 104 66 114 74 L88 76 C86 96 94 110 108 118 C88 126 70 120 58 110 L0 110',
      ),
    ],
  },
  curls: {
    behind: [
      ...[
        [56, 80, 26],
        [88, 56, 28],
        [96, 14, 28],
        [90, -30, 28],
        [72, -72, 30],
        [30, -100, 34],
      ].flatMap(([x = 0, y = 0, radius = 0]) => [oval(x, y, radius), oval(-x, y, radius)]),
      tiedUp,
    ],
  },
  topknot: {
    behind: [oval(0, -142, 40, 34), tiedUp],
    ties: ['M-26 -120 Q0 -128 26 -120 L24 -131 Q0 -138 -24 -131Z'],
  },
  short: {
    behind: [evenCrown('L104 16 L92 14 C90 32 82 44 72 52 L0 60')],
    tufts: [
      'M-6 -118 C2 -134 16 -140 32 -138 C24 -134 20 -128 20 -124 C30 -130 42 -128 50 -124 L30 -108Z',
    ],
  },
  spiky: {
    behind: [
      'M-70 52 L-100 34 L-92 20 L-120 0 L-102 -16 L-126 -50 L-98 -58 L-110 -102 L-74 -98 L-68 -142 L-36 -122 L-8 -160 L14 -126 L52 -150 L60 -112 L104 -116 L94 -76 L128 -58 L102 -30 L120 -2 L94 14 L100 34 L70 52Z',
    ],
  },
  pixie: {
    behind: [
      evenCrown(
        'C98 22 98 40 108 52 C96 56 86 52 80 48 C78 60 74 68 80 78 C64 78 54 72 48 66 L0 66',
      ),
    ],
  },
  tousled: {
    behind: [
      'M-66 58 C-84 60 -98 54 -106 44 L-94 36 C-108 30 -116 20 -118 6 L-104 6 C-112 -12 -114 -26 -124 -36 L-106 -42 C-106 -64 -102 -78 -108 -94 L-86 -90 C-76 -116 -54 -128 -36 -130 L-40 -142 C-20 -142 -4 -136 4 -130 C24 -140 48 -138 64 -130 L54 -120 C78 -112 92 -100 112 -96 L100 -78 C110 -60 110 -44 122 -30 L106 -26 C106 -8 110 4 120 14 L100 20 C100 32 102 40 108 48 C92 58 80 60 66 58Z',
    ],
  },
  round: { behind: [crown('C106 30 96 56 70 62 L-70 62 C-96 56 -106 30 -98 0')] },
};

/** Each runs from the right temple to the left one. */
const fringes: Readonly<Record<Bangs, string>> = {
  straight:
    'C66 -15 56 -14 47 -15 L44 -30 L39 -14 C26 -11 14 -11 3 -12 L0 -26 L-4 -12 C-18 -10 -30 -11 -40 -14 L-44 -30 L-48 -15 C-58 -14 -67 -15 -74 -18',
  swept:
    'C70 -28 66 -36 60 -44 C60 -34 58 -26 54 -18 C48 -32 42 -44 36 -58 C28 -32 12 -12 -12 -4 C-6 -14 -2 -22 -2 -32 C-16 -18 -34 -10 -54 -9 C-48 -15 -44 -22 -43 -28 C-54 -20 -64 -16 -74 -18',
  soft: 'C72 -26 68 -34 63 -40 C61 -26 55 -16 44 -10 C46 -22 44 -34 39 -46 C32 -24 16 -6 -6 0 C-2 -14 -2 -30 -6 -46 C-14 -28 -28 -14 -48 -9 C-45 -18 -45 -30 -48 -42 C-60 -34 -68 -26 -74 -18',
  parted:
    'C66 -22 58 -28 52 -36 L54 -16 C28 -26 12 -50 8 -74 Q0 -68 -8 -74 C-12 -50 -28 -26 -54 -16 L-52 -36 C-58 -28 -66 -22 -74 -18',
  choppy:
    'L66 -38 Q64 -22 56 -12 Q50 -28 42 -44 Q38 -26 28 -12 Q22 -28 14 -44 Q10 -18 -2 -2 Q-10 -22 -14 -46 Q-20 -26 -32 -12 Q-38 -28 -40 -44 Q-48 -28 -58 -13 Q-63 -26 -64 -38 L-74 -18',
  open: 'C70 -44 56 -62 34 -68 Q22 -66 14 -72 Q2 -64 -16 -70 C-28 -58 -30 -42 -24 -26 C-38 -36 -42 -50 -40 -62 C-58 -54 -70 -38 -74 -18',
};

/** The hair over the forehead, with the locks that frame the face down to `lock`. */
export function bangsShape(bangs: Bangs, lock: number): string {
  return `M-75 ${lock} C-90 ${lock - 14} -95 4 -95 -16 C-98 -84 -54 -122 0 -122 C54 -122 98 -84 95 -16 C95 4 90 ${lock - 14} 75 ${lock} Q79 4 74 -18 ${fringes[bangs]} Q-79 4 -75 ${lock}Z`;
}

export const hairPoints: Readonly<Record<HairPoint, HairShapes>> = {
  cowlick: { tufts: ['M-6 -116 C-14 -156 16 -182 52 -164 C22 -166 4 -148 8 -116Z'] },
  antennae: { tufts: pair('M2 -116 C10 -156 50 -164 76 -136 C48 -150 22 -144 12 -114Z') },
  sidelocks: { locks: pair('M92 -30 C98 30 92 96 68 146 C74 90 74 30 72 -24Z') },
  sideBraid: { locks: braid(-83, 6, 1.5, 6, 14) },
  flicks: {
    locks: [
      ...pair('M84 -66 C100 -44 116 -34 136 -36 C122 -18 102 -16 88 -22Z'),
      ...pair('M88 -20 C98 2 110 12 128 14 C114 28 96 26 84 14Z'),
    ],
  },
  gloss: {},
};
