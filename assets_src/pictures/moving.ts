/*
 * Draws three looping pictures as SVG text, one frame per call: a girl inking a heart, a brush
 * painting a canvas and a finger swiping between two looks. A draw function gets a moment, its
 * place in the loop counted from 0, and derives the whole frame from it and from module constants,
 * so frames do not depend on each other. Spans of the loop become soft shares in between, and
 * along turns a share into a pen position and the line behind it.
 */
import { character, looks, person } from '../kit/cast';
import { colors } from '../kit/colors';
import { type Animation, images } from '../kit/picture';
import { illustration, sparkle } from '../kit/scenes';
import { at, circle, clipped, flat, path, rect } from '../kit/svg';

type Point = readonly [number, number];

/** How far a moment is between two others, from 0 to 1, starting and ending softly. */
function between(moment: number, start: number, end: number): number {
  // Clamping gives 0 before start and 1 after end; start must lie before end. For 0.18 between
  // 0.04 and 0.6 the share is 0.25, which is then bent to 0.0625 * 2.5 = 0.156.
  const share = Math.min(1, Math.max(0, (moment - start) / (end - start)));
  return share * share * (3 - 2 * share);
}

/**
 * Follows the points up to share and returns the spot reached with the path behind it. Segments
 * take equal parts of share whatever their length, and points must not be empty. With the ten
 * points of strokes and share 0.5, reached is 4.5, so tip lies halfway from [90, 148] to [230,
 * 142], at [160, 145].
 */
function along(
  points: readonly Point[],
  share: number,
): { readonly tip: Point; readonly d: string } {
  const reached = share * (points.length - 1);
  const whole = Math.floor(reached);
  const [x, y] = points[whole]!;
  // At share 1 whole is already the last index, so the point stands in for its missing successor
  // and tip stays there.
  const [nextX, nextY] = points[whole + 1] ?? [x, y];
  const tip: Point = [x + (nextX - x) * (reached - whole), y + (nextY - y) * (reached - whole)];
  const passed = [...points.slice(0, whole + 1), tip];
  return { tip, d: `M${passed.map(([px, py]) => `${px.toFixed(1)} ${py.toFixed(1)}`).join('L')}` };
}

/**
 * The last of the 49 points falls on the first again, so the pen ends where it began. The minus
 * sets the curve upright, since y grows downward in SVG: it starts in the notch at [0, -5] and has
 * its lower point at [0, 17].
 */
const heartLine: readonly Point[] = Array.from({ length: 49 }, (_, i) => {
  const a = (i / 48) * 2 * Math.PI;
  const x = 16 * Math.sin(a) ** 3;
  const y = -(13 * Math.cos(a) - 5 * Math.cos(2 * a) - 2 * Math.cos(3 * a) - Math.cos(4 * a));
  return [x, y] as const;
});

const heartShape = `M${heartLine.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}Z`;

/**
 * Everything moves inside this tile. What lies around it stays clear through the whole loop, which
 * is what keeps the files small (see kit/gif.ts).
 */
function tile(x: number, y: number, width: number, height: number, content: string): string {
  return clipped(
    rect(x, y, width, height, 44, ''),
    `${rect(x, y, width, height, 0, `fill="${colors.mist}"`)}${content}`,
  );
}

function glints(places: readonly Point[], size: (i: number) => number): string {
  return places
    .map(([x, y], i) => sparkle(x, y, size(i), i % 2 === 0 ? colors.sun : colors.coral))
    .join('');
}

/** She draws a heart on her tablet; once closed, it rises from the page. She sits right of centre. */
function girl(moment: number): string {
  // She sways in steps of three frames, which nobody sees and which keeps the file small.
  const wave = Math.sin((Math.floor(moment * 20) / 20) * 2 * Math.PI);
  const drawn = between(moment, 0.04, 0.6);
  const risen = between(moment, 0.62, 0.94);
  const pleased = moment > 0.62 && moment < 0.92;
  const { tip, d } = along(heartLine, drawn);
  const page = { x: 190, y: 268 };
  // These factors must equal the scale of the group around inkedHeart below, or the pen leaves its
  // own line.
  const pen: Point = [page.x + tip[0] * 1.4, page.y + tip[1] * 0.72];
  const hand: Point = [pen[0] + 17, pen[1] - 20];
  const arm = (from: Point, elbow: Point, to: Point) =>
    `${path(`M${from.join(' ')} Q${elbow.join(' ')} ${to.join(' ')}`, 'fill="none" stroke-linecap="round" stroke="#EDE6F6" stroke-width="25"')}${circle(to[0], to[1], 11, 'fill="#FFDCC8"')}`;
  const inkedHeart =
    drawn > 0.99
      ? path(heartShape, `fill="${colors.coral}"`)
      : path(
          d,
          `fill="none" stroke="${colors.coral}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"`,
        );
  // Later parts cover earlier ones, so the desk hides her lower half and the last circle lays
  // fingers over the pen. The rising heart grows to 1.1 + 0.4 = 1.5 at risen 0.8, then shrinks
  // towards 0.1 and is dropped at 1. The sparkles have size 0 where their count wraps, so the wrap
  // does not show.
  return tile(
    60,
    6,
    270,
    308,
    [
      circle(195, 140, 112, 'fill="#F9E3E4"'),
      at(
        { x: 195, y: 126 + wave * 2.4, scale: 0.72, turn: wave * 1.4 },
        flat(person('mira', { mood: pleased ? 'joy' : 'smile' })),
      ),
      rect(60, 236, 270, 80, 0, 'fill="#A974CB"'),
      rect(60, 236, 270, 12, 0, 'fill="#CDA6E4"'),
      path(
        'M146 244 H236 L250 296 H132Z',
        'fill="#3A1F52" stroke="#3A1F52" stroke-width="7" stroke-linejoin="round"',
      ),
      path('M150 247 H232 L244 292 H138Z', 'fill="#FFF9FD"'),
      risen > 0
        ? ''
        : `<g transform="translate(${page.x} ${page.y}) scale(1.4 .72)">${inkedHeart}</g>`,
      arm([139, 218], [104, 250], [124, 270]),
      arm([251, 218], [284, 250], hand),
      path(
        `M${pen[0]} ${pen[1]} L${pen[0] + 28} ${pen[1] - 38}`,
        'stroke="#FF8A3D" stroke-width="6.5" stroke-linecap="round"',
      ),
      path(
        `M${pen[0]} ${pen[1]} l6 -8`,
        'stroke="#3A1F52" stroke-width="4" stroke-linecap="round"',
      ),
      circle(hand[0] - 2, hand[1], 9.5, 'fill="#FFDCC8"'),
      risen > 0 && risen < 1
        ? at(
            {
              x: page.x - 94 * risen,
              y: page.y - 196 * risen,
              scale: 1.1 + risen * 0.5 - between(risen, 0.8, 1) * 1.5,
              turn: -14 * risen,
            },
            path(heartShape, `fill="${colors.coral}"`),
          )
        : '',
      glints(
        [
          [88, 42],
          [304, 52],
          [84, 176],
          [306, 178],
        ],
        (i) => Math.sin(((moment + i * 0.25) % 1) * Math.PI) * 11,
      ),
    ].join(''),
  );
}

const canvas = { x: 76, y: 42, width: 168, height: 212, radius: 8 };
/**
 * One zigzag from row to row. Rows lie at most 48 apart while the mask in easel paints 58 wide, so
 * no strip of the picture stays hidden between them.
 */
const strokes: readonly Point[] = [52, 100, 148, 196, 240].flatMap((y) => [
  [90, y] as const,
  [230, y - 6] as const,
]);
const finished = flat(illustration(canvas, 'sakura', person('mira', { mood: 'laugh' }), 2));

function toward([x, y]: Point, [toX, toY]: Point, share: number): Point {
  return [x + (toX - x) * share, y + (toY - y) * share];
}

const brushTool = [
  rect(-5, -92, 10, 66, 5, `fill="${colors.orange}"`),
  rect(-7, -32, 14, 15, 2, 'fill="#E9E2EF"'),
  path('M-8 -18 H8 Q11 -4 0 8 Q-11 -4 -8 -18Z', `fill="${colors.violet}"`),
].join('');

/** A brush uncovers a picture stroke by stroke, pauses, and a fresh sheet comes down over it. */
function easel(moment: number): string {
  const painted = Math.min(1, Math.max(0, (moment - 0.03) / 0.63));
  const { tip, d } = along(strokes, painted);
  const sheet = canvas.height * between(moment, 0.86, 0.98);
  // The brush leaves the last stroke at 0.67, waits beside the canvas from 0.74, and from 0.9
  // heads for the first stroke, which it reaches at 1, where the next round begins.
  const resting = toward(tip, [262, 210], between(moment, 0.67, 0.74));
  const [x, y] = toward(resting, strokes[0]!, between(moment, 0.9, 1));
  return tile(
    0,
    0,
    320,
    320,
    [
      circle(160, 160, 138, 'fill="#F9E3E4"'),
      path(
        'M112 250 L84 340 M208 250 L236 340 M160 16 V44',
        'stroke="#B5744B" stroke-width="11" stroke-linecap="round"',
      ),
      rect(canvas.x - 8, canvas.y - 8, canvas.width + 16, canvas.height + 16, 14, 'fill="#8E55B5"'),
      rect(canvas.x, canvas.y, canvas.width, canvas.height, canvas.radius, 'fill="#FFFDFB"'),
      `<mask id="paint"><path d="${d}" fill="none" stroke="#fff" stroke-width="58" stroke-linecap="round" stroke-linejoin="round"/></mask>`,
      `<g mask="url(#paint)">${finished}</g>`,
      rect(canvas.x, canvas.y, canvas.width, sheet, canvas.radius, 'fill="#FFFDFB"'),
      path('M58 262 H262', 'stroke="#C98A63" stroke-width="13" stroke-linecap="round"'),
      glints(
        [
          [42, 70],
          [280, 50],
          [36, 190],
          [284, 140],
        ],
        (i) => {
          // The first sparkle grows from 0.65 to 0.74 and is gone by 0.85; the others follow 0.025
          // apart.
          const start = 0.65 + i * 0.025;
          return (
            17 * (between(moment, start, start + 0.09) - between(moment, start + 0.1, start + 0.2))
          );
        },
      ),
      at({ x, y, turn: 34 }, brushTool),
    ].join(''),
  );
}

const hand = [
  '<g fill="#fff" stroke="#8109B7" stroke-width="2.6" stroke-linejoin="round">',
  '<path d="M-6 4 Q-6 -2 0 -2 Q6 -2 6 4 V24 Q8 20 13 21 Q18 22 18 27 Q20 24 24 25 Q29 26 29 31 Q31 29 34 30 Q38 32 38 36 V48 Q38 66 22 68 H8 Q-2 68 -8 58 L-20 42 Q-23 37 -19 34 Q-15 31 -11 35 L-6 40Z"/>',
  '</g>',
].join('');

const options = [
  character({ ...looks.mira, mood: 'laugh' }),
  character({
    ...looks.mira,
    hair: ['rose'],
    cut: 'twintails',
    eyes: ['violet'],
    accessories: ['ribbon'],
    mood: 'laugh',
  }),
].map(flat);
const grounds = ['#EBD3F7', '#FFDCE6'];

/** A finger pushes one look after another aside; after the second the first returns. */
function swipe(moment: number): string {
  // The loop holds two equal turns. At 0.7, turn is 1 and part 0.4, so pushed is 0.5: the second
  // look stands 59 left of the middle and the first, asked for as index 2, 59 right of it.
  const turn = Math.floor(moment * 2);
  const part = moment * 2 - turn;
  const pushed = between(part, 0.2, 0.6);
  const back = between(part, 0.72, 1);
  const option = (index: number, offset: number) =>
    at(
      { x: 70 + offset, y: 66 },
      clipped(
        rect(-54, -58, 108, 122, 16, ''),
        `${rect(-54, -58, 108, 122, 0, `fill="${grounds[index % 2]}"`)}${at({ y: 2, scale: 0.46 }, options[index % 2]!)}`,
      ),
    );
  const x = 88 - 46 * pushed + 46 * back;
  // The finger is up before its way back starts at 0.72 and down again by 1, so the return does
  // not look like a second swipe.
  const lift = between(part, 0.6, 0.72) - between(part, 0.86, 1);
  return clipped(
    rect(2, 2, 136, 136, 26, ''),
    [
      rect(0, 0, 140, 140, 0, 'fill="#fff"'),
      option(turn, -118 * pushed),
      option(turn + 1, 118 - 118 * pushed),
      lift < 0.3 ? circle(x, 84, 12, `fill="${colors.violetLight}" fill-opacity=".55"`) : '',
      at({ x, y: 82 + lift * 8, turn: -12, scale: 0.8 }, hand),
    ].join(''),
  );
}

/**
 * A loop lasts frames times frameMs: 3000, 3200 and 2240 ms. The sway in girl counts on 60 frames
 * for its steps of three.
 */
export const animations: readonly Animation[] = [
  {
    file: `${images}/creating_girl.gif`,
    width: 330,
    height: 320,
    frames: 60,
    frameMs: 50,
    draw: girl,
  },
  {
    file: `${images}/creating_gen2.gif`,
    width: 320,
    height: 320,
    frames: 64,
    frameMs: 50,
    draw: easel,
  },
  {
    file: `${images}/onboarding/swipe/swipe_onboarding.gif`,
    width: 140,
    height: 140,
    frames: 28,
    frameMs: 80,
    draw: swipe,
  },
];
