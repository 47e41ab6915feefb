import { colors, mix } from '../kit/colors';
import { path } from '../kit/svg';

export type Point = readonly [x: number, y: number];

export const WHITE = '#FFFDFF';
export const GOLD = '#FFC94D';

export function fill(shape: string, paint: string, opacity = 1): string {
  return path(shape, `fill="${paint}" fill-opacity="${opacity}"`);
}

export function line(shape: string, paint: string, width: number, opacity = 1): string {
  return path(
    shape,
    `fill="none" stroke="${paint}" stroke-width="${width}" stroke-opacity="${opacity}" stroke-linecap="round" stroke-linejoin="round"`,
  );
}

/** The outline of an ellipse or a circle. */
export function oval(x: number, y: number, rx: number, ry = rx): string {
  return `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0Z`;
}

/** What is drawn on the right, and its mirror image on the left. */
export function bothSides(content: string): string {
  return `${content}<g transform="scale(-1 1)">${content}</g>`;
}

/** The mirror image of an outline that consists of absolute points only. */
export function flipped(shape: string): string {
  return shape.replaceAll(/(-?[\d.]+) (-?[\d.]+)/g, (_, x, y) => `${-x} ${y}`);
}

/** The outline of a band between two points, with its width at each. */
export function band([ax, ay]: Point, first: number, [bx, by]: Point, second: number): string {
  const length = Math.hypot(bx - ax, by - ay) * 2;
  const [nx, ny] = [(ay - by) / length, (bx - ax) / length];
  const edge = (x: number, y: number, width: number) =>
    `${(x + nx * width).toFixed(1)} ${(y + ny * width).toFixed(1)}`;
  return `M${edge(ax, ay, first)}L${edge(bx, by, second)}L${edge(bx, by, -second)}L${edge(ax, ay, -first)}Z`;
}

export function between([ax, ay]: Point, [bx, by]: Point, share: number): Point {
  return [ax + (bx - ax) * share, ay + (by - ay) * share];
}

/** Shadows lean to violet, never to grey. */
export function shaded(color: string, depth = 0.18): string {
  return mix(color, colors.violetDeep, depth);
}

export function lit(color: string, share = 0.3): string {
  return mix(color, colors.white, share);
}

export const STAR =
  'M0 -18 L5.3 -6 L18 -5 L8.4 4 L11.4 17 L0 10 L-11.4 17 L-8.4 4 L-18 -5 L-5.3 -6Z';

export function blossom(petal: string, heart = '#FFB22E'): string {
  const petals = [0, 72, 144, 216, 288].map((turn) =>
    path(oval(0, -13, 10, 13), `fill="${petal}" transform="rotate(${turn})"`),
  );
  return petals.join('') + fill(oval(0, 0, 7.5), heart);
}

export function bow(color: string): string {
  const half =
    fill('M0 2 L10 44 L20 34 L32 38Z', shaded(color, 0.14)) +
    fill('M0 0 C12 -20 40 -26 38 0 C40 22 12 18 0 0Z', color) +
    line('M8 0 Q16 -4 23 -3', shaded(color), 3);
  return bothSides(half) + fill(oval(0, 0, 8.5), lit(color, 0.25));
}
