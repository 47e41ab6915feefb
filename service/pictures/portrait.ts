/*
 * Draws finished webp pictures of a single figure, and of wrapped sweets. `portrait` picks a
 * painter by kind: a face goes through `cutOut`, which enlarges one square of the figure, and the
 * full-length kinds go through `onStage`, which puts the feet on a fixed floor. Both build a whole
 * SVG document that `rasterize` then converts. `remember` gets a key made of the kind and the
 * complete look, so a new field in `Look` becomes part of it by itself.
 */
import { figure } from '../../assets_src/figure/figure';
import { frameOf } from '../../assets_src/figure/frame';
import type { Look } from '../../assets_src/figure/look';
import { eyeTones } from '../../assets_src/figure/palette';
import { colors, mix } from '../../assets_src/kit/colors';
import { at, circle, linear, path, rect, svgDocument } from '../../assets_src/kit/svg';
import { namedColor } from './color';
import { rasterize, remember } from './draw';

export type PortraitKind = 'face' | 'standing' | 'chibi';

/** A square around a point of the figure. */
export type Cutout = readonly [x: number, y: number, side: number];

const SPARKLE = 'M0 -16 Q2 -2 16 0 Q2 2 0 16 Q-2 2 -16 0 Q-2 -2 0 -16Z';
const GROUND = linear(['#E9D4FA', '#FAD0DE'], -20);

const painters: Readonly<Record<PortraitKind, (look: Look) => string>> = {
  face: (look) => cutOut(look, [0, -6, 316], 384, groundFor(look)),
  standing: (look) =>
    onStage(
      [720, 1080],
      1.16,
      frameOf(look).soleY,
      figure(look, { arms: ['rest', 'hip'], tilt: -3 }),
    ),
  chibi: (look) => {
    const chibi = figure(
      { ...look, mood: 'laugh' },
      { isChibi: true, arms: ['hip', 'wave'], tilt: -5 },
    );
    // The sole is looked up with the chibi flag that the figure was drawn with; the value for the
    // normal figure could put the feet off the floor.
    return onStage([640, 640], 1.24, frameOf(look, true).soleY, chibi);
  },
};

/** A person alone: a profile's round icon, or a character's pictures. */
export function portrait(look: Look, kind: PortraitKind): Promise<Buffer> {
  return remember(`${kind} ${JSON.stringify(look)}`, () => rasterize(painters[kind](look), 'webp'));
}

export function cutOut(look: Look, [x, y, side]: Cutout, pixels: number, paint = GROUND): string {
  const scale = pixels / side;
  // Moves the square's centre to the middle of the picture. For [34, -34, 190] at 288 pixels the
  // scale is about 1.516, so x is 144 - 51.5 = 92.5 and y is 195.5, which puts the point (34, -34)
  // at (144, 144).
  const placement = { x: pixels / 2 - x * scale, y: pixels / 2 - y * scale, scale };
  const ground = rect(0, 0, pixels, pixels, 0, `fill="${paint}"`);
  return svgDocument(pixels, pixels, ground + at(placement, figure(look)));
}

/** Icons appear next to each other in lists, so each gets a background colour of its own. */
function groundFor(look: Look): string {
  // A look without eye colours gets the amber background.
  const [light] = eyeTones[look.eyes[0] ?? 'amber'];
  return linear([mix(light, colors.white, 0.45), mix(light, colors.lilac, 0.3)], -20);
}

/** The same background for every design, so that a choice changes nothing but the figure. */
function onStage(
  [width, height]: readonly [number, number],
  scale: number,
  soleY: number,
  content: string,
): string {
  // The content is placed at `floor - soleY * scale`, so the soles land on this line at any scale:
  // 1031.4 in a picture 1080 high.
  const floor = height * 0.955;
  const sparkles = [
    [0.14, 0.16, 1.3, '#FFC145'],
    [0.86, 0.24, 1, '#FF8FB8'],
    [0.1, 0.52, 0.8, '#A753CD'],
    [0.9, 0.62, 1.2, '#FFFFFF'],
  ] as const;
  const layers = [
    rect(0, 0, width, height, 0, `fill="${GROUND}"`),
    circle(width / 2, width * 0.52, width * 0.42, 'fill="#fff" fill-opacity=".5"'),
    ...sparkles.map(([x, y, size, color]) =>
      at({ x: x * width, y: y * height, scale: size }, path(SPARKLE, `fill="${color}"`)),
    ),
    `<ellipse cx="${width / 2}" cy="${floor}" rx="130" ry="16" fill="#510290" opacity=".12"/>`,
    at({ x: width / 2, y: floor - soleY * scale, scale }, content),
  ];
  return svgDocument(width, height, layers.join(''));
}

/** A wrapped sweet: the picture of a contest's vote item. */
export function candy(name: string): Promise<Buffer> {
  // A name without a known colour gets one from its own characters: digits and the letters a to f
  // are kept, filled up with "8" and cut to six. "Truffle" leaves "ffe" and becomes "#ffe888"; a
  // name with no such characters becomes "#888888".
  const color =
    namedColor(name) ??
    `#${name
      .replace(/[^0-9a-f]/g, '')
      .padEnd(6, '8')
      .slice(0, 6)}`;
  return remember(`candy ${name}`, () =>
    rasterize(
      `<svg xmlns="http://www.w3.org/2000/svg" width="192" height="192" viewBox="0 0 96 96"><g transform="rotate(-28 48 48)" stroke="#43303f" stroke-width="3" stroke-linejoin="round"><path d="M30 48L6 32L12 48L6 64ZM66 48L90 32L84 48L90 64Z" fill="${color}"/><circle cx="48" cy="48" r="22" fill="${color}"/><path d="M34 32Q46 48 36 66M48 26Q58 48 48 70" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round"/></g></svg>`,
      'webp',
    ),
  );
}
