import { colors } from '../kit/colors';
import { at, linear, rect } from '../kit/svg';
import { blossom, bothSides, bow, fill, GOLD, line, oval, STAR, WHITE } from './brush';
import type { Accessory } from './look';

/** Wings stay on the back and a scarf on the shoulders, while the rest turns with the head. */
export type Place = 'back' | 'neck' | 'head';

const coral = linear(['#FF9C7A', '#F0604F']);
const WING =
  'M30 150 C70 80 130 50 214 44 C218 70 206 88 190 98 C204 104 200 128 172 138 C182 150 170 172 142 174 C146 192 124 206 102 200 C92 216 56 214 30 196Z';

const wreath = [-78, -54, -20, 20, 54, 78].map((x, index) => {
  const y = -98 + (x * x) / 150;
  const leaf = at({ x: x + 15, y: y - 4, turn: x / 2 - 20 }, fill(oval(0, 0, 15, 7), '#6CC08A'));
  return leaf + at({ x, y, scale: 0.66, turn: x }, blossom(index % 2 ? '#FFB3CF' : WHITE));
});

/** In the order in which they are put on, so that a clip stays in sight on a hat. */
const accessories: Readonly<Record<Accessory, readonly [Place, string]>> = {
  wings: [
    'back',
    bothSides(
      fill(WING, linear([WHITE, '#E6DDF8'])) +
        line(
          `${WING} M190 98 Q160 108 132 110 M172 138 Q146 144 120 140 M142 174 Q120 174 102 166`,
          '#CDBFEA',
          3,
        ),
    ),
  ],
  scarf: [
    'neck',
    fill('M14 110 L44 106 L52 196 L20 200Z', '#D9444F') +
      line('M22 176 L48 173 M23 187 L49 184', WHITE, 4) +
      fill('M-40 80 Q0 98 40 80 Q56 96 48 116 Q0 142 -48 116 Q-56 96 -40 80Z', '#F05C62') +
      line('M-42 102 Q0 124 42 102', '#D9444F', 3),
  ],
  earrings: [
    'head',
    bothSides(
      line('M80 36 V52', GOLD, 3) +
        fill('M80 48 L89 62 L80 76 L71 62Z', linear(['#B9F7F0', '#2FB3C4'])),
    ),
  ],
  headphones: [
    'head',
    line('M-98 6 C-110 -90 -60 -132 0 -132 C60 -132 110 -90 98 6', WHITE, 13) +
      bothSides(
        rect(80, -14, 16, 60, 8, `fill="${WHITE}"`) + rect(90, -10, 24, 52, 12, `fill="${coral}"`),
      ),
  ],
  beret: [
    'head',
    fill(
      'M-92 -66 C-122 -126 -46 -160 20 -150 C88 -144 116 -100 88 -66 C40 -96 -44 -96 -92 -66Z',
      coral,
    ) + line('M-89 -65 C-44 -93 40 -93 86 -65 M14 -150 q2 -14 14 -14', '#C9443A', 9),
  ],
  strawHat: [
    'head',
    fill('M-150 -52 C-130 -122 130 -122 150 -52 C100 -84 -100 -84 -150 -52Z', '#EDC178') +
      fill('M-80 -90 C-80 -178 80 -178 80 -90 Q0 -108 -80 -90Z', linear(['#FFE6AC', '#F5CF88'])) +
      fill('M-80 -88 Q0 -106 80 -88 L76 -110 Q0 -128 -76 -110Z', colors.coral),
  ],
  witch: [
    'head',
    fill('M-142 -58 C-120 -118 110 -128 142 -72 C90 -88 -80 -84 -142 -58Z', '#4A1A8C') +
      fill(
        'M-72 -94 C-44 -150 -20 -196 34 -208 C66 -212 84 -190 88 -172 L54 -180 C50 -150 60 -122 72 -100Z',
        linear(['#7A35C4', '#4A1A8C']),
      ) +
      fill('M-72 -92 Q0 -104 73 -98 L62 -122 Q0 -126 -59 -116Z', colors.orange) +
      rect(-13, -124, 26, 24, 5, 'fill="none" stroke="#FFD873" stroke-width="6"'),
  ],
  horns: [
    'head',
    bothSides(
      fill(
        'M40 -100 C62 -112 70 -134 66 -160 C96 -136 94 -100 68 -80 Q48 -84 40 -100Z',
        linear(['#E8588C', '#6B1F45']),
      ),
    ),
  ],
  wreath: ['head', wreath.join('')],
  crown: [
    'head',
    fill(
      'M-36 -108 L-46 -152 L-20 -134 L0 -164 L20 -134 L46 -152 L36 -108 Q0 -116 -36 -108Z',
      linear(['#FFE58F', '#F5A82E']),
    ) +
      fill(oval(0, -127, 6, 7), '#E8588C') +
      fill(oval(0, -165, 5) + oval(-46, -153, 5) + oval(46, -153, 5), '#FFE58F'),
  ],
  ribbon: ['head', at({ x: -54, y: -104, scale: 1.15, turn: -28 }, bow(colors.coral))],
  hairpins: ['head', line('M-76 -46 L-48 -36', GOLD, 6) + line('M-72 -60 L-44 -50', '#7FE6D8', 6)],
  flower: ['head', at({ x: 74, y: -52 }, blossom('#FFF3F7'))],
  star: [
    'head',
    at(
      { x: 58, y: -66, turn: 14 },
      line(STAR, WHITE, 6) + fill(STAR, linear(['#FFE27A', '#FFB22E'])),
    ),
  ],
  halo: [
    'head',
    line(oval(0, -152, 56, 13), '#FFE27A', 16, 0.35) + line(oval(0, -152, 56, 13), GOLD, 7),
  ],
};

export function accessoriesAt(place: Place, worn: readonly string[]): string {
  return Object.entries(accessories)
    .filter(([name, [own]]) => own === place && worn.includes(name))
    .map(([, [, drawing]]) => drawing)
    .join('');
}
