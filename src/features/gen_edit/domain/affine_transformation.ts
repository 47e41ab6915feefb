import {
  boundsOf,
  centerOf,
  cornersOf,
  minus,
  origin,
  type Point,
  plus,
  type Rect,
  type Size,
} from './geometry';
import type { PaintObject } from './paint_object';

/** In the order of a canvas's `transform`: x' = a·x + c·y + e, and y' = b·x + d·y + f. */
export type Matrix = readonly [a: number, b: number, c: number, d: number, e: number, f: number];

/** The pan and zoom of the whole canvas. */
export interface View {
  readonly scale: number;
  readonly offset: Point;
}

export const plainView: View = { scale: 1, offset: origin };

export const AffineTransFormer = {
  /** From the canvas to the screen: pans, then zooms about the canvas's centre. */
  from({ scale, offset }: View, canvas: Size): Matrix {
    const center = centerOf(canvas);
    return about([scale, 0, 0, scale, 0, 0], minus(center, offset), center);
  },

  /** From an object's box to the canvas: rotates, then scales, so unequal scales shear it. */
  fromPaintObject(object: PaintObject): Matrix {
    const { scaleX, scaleY, rotation } = object;
    const [cos, sin] = [Math.cos(rotation), Math.sin(rotation)];
    const center = centerOf(object.size);
    const turned: Matrix = [scaleX * cos, scaleY * sin, -scaleX * sin, scaleY * cos, 0, 0];
    return about(turned, center, plus(object, center));
  },
};

export function transformed([a, b, c, d, e, f]: Matrix, { x, y }: Point): Point {
  return { x: a * x + c * y + e, y: b * x + d * y + f };
}

/** Applies the inverse matrix: the point that the matrix maps to the given one. */
export function transformedBack([a, b, c, d, e, f]: Matrix, point: Point): Point {
  const { x, y } = minus(point, { x: e, y: f });
  const determinant = a * d - b * c;
  return { x: (d * x - c * y) / determinant, y: (a * y - b * x) / determinant };
}

/** Pans the view if points of the canvas are outside the part of the screen that no panel covers. */
export function uncovering(
  view: View,
  canvas: Size,
  points: readonly Point[],
  freeHeight: number,
): View {
  const toScreen = AffineTransFormer.from(view, canvas);
  const { y, height } = boundsOf(points.map((point) => transformed(toScreen, point)));
  const isFree = y >= 0 && y + height <= freeHeight;
  return isFree ? view : panned(view, { x: 0, y: (freeHeight - height) / 2 - y });
}

/** A smaller picture would leave no room for two fingers to zoom in again. */
const smallestZoom = 0.25;

/** Pans the view back if the picture has left the part of the screen that no panel covers. */
export function keepingInSight(view: View, canvas: Size, picture: Rect): View {
  const zoomed = { ...view, scale: Math.max(view.scale, smallestZoom) };
  const toScreen = AffineTransFormer.from(zoomed, canvas);
  const shown = boundsOf(cornersOf(picture).map((corner) => transformed(toScreen, corner)));
  const { width, height } = canvas;
  return panned(zoomed, {
    x: wayBack(shown.x, shown.width, width * 0.25, width * 0.75),
    y: wayBack(shown.y, shown.height, height * 0.2, height * 0.5),
  });
}

/** The shortest move that makes an interval overlap a range. */
function wayBack(start: number, length: number, from: number, to: number): number {
  return Math.max(from - start - length, 0) + Math.min(to - start, 0);
}

/** Pans by a distance on the screen. */
function panned(view: View, { x, y }: Point): View {
  return { ...view, offset: plus(view.offset, { x: x / view.scale, y: y / view.scale }) };
}

/** Translates a matrix that only rotates and scales, so that it maps `pivot` to `target`. */
function about(matrix: Matrix, pivot: Point, target: Point): Matrix {
  const [a, b, c, d] = matrix;
  const { x, y } = minus(target, transformed(matrix, pivot));
  return [a, b, c, d, x, y];
}
