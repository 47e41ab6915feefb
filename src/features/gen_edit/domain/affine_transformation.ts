import { minus, origin, type Point, plus, type Size } from './geometry';
import type { PaintObject } from './paint_object';

/** In the order in which a canvas takes it: x' = a·x + c·y + e, and y' = b·x + d·y + f. */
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

  /** From an object's box to the canvas: turns, then scales, so unequal scales shear it. */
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

/** The point that the matrix takes to the given one. */
export function transformedBack([a, b, c, d, e, f]: Matrix, point: Point): Point {
  const { x, y } = minus(point, { x: e, y: f });
  const determinant = a * d - b * c;
  return { x: (d * x - c * y) / determinant, y: (a * y - b * x) / determinant };
}

/** The view, panned if the canvas's centre lies below the part of the screen that is left free. */
export function uncoveringCenter(view: View, canvas: Size, freeHeight: number): View {
  const { y } = transformed(AffineTransFormer.from(view, canvas), centerOf(canvas));
  if (y <= freeHeight) return view;
  return { ...view, offset: plus(view.offset, { x: 0, y: (freeHeight / 2 - y) / view.scale }) };
}

/** Shifts a matrix that only turns and scales, so that it takes `pivot` to `target`. */
function about(matrix: Matrix, pivot: Point, target: Point): Matrix {
  const [a, b, c, d] = matrix;
  const { x, y } = minus(target, transformed(matrix, pivot));
  return [a, b, c, d, x, y];
}

function centerOf({ width, height }: Size): Point {
  return { x: width / 2, y: height / 2 };
}
