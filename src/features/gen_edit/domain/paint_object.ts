import type { Color } from './color';
import type { FontFamily } from './fonts';
import { boundsOf, grown, origin, type Point, type Rect, type Size } from './geometry';

/** An object's placement: its box starts at (x, y), and rotates and scales about its centre. */
export interface Placement extends Point {
  readonly scaleX: number;
  readonly scaleY: number;
  /** In radians, clockwise. */
  readonly rotation: number;
}

interface Placed extends Placement {
  readonly id: string;
  readonly size: Size;
}

/** The picture being edited. It is the first object, and never moves. */
export interface ImageObject extends Placed {
  readonly kind: 'image';
  readonly image: ImageBitmap;
}

export interface BubbleObject extends Placed {
  readonly kind: 'bubble';
  readonly imagePath: string;
  readonly color: Color;
  /** The shape in its original colours, or filled with `color` once that was changed. */
  readonly image: ImageBitmap;
  readonly isMirrored: boolean;
}

export interface TextObject extends Placed {
  readonly kind: 'text';
  readonly text: string;
  readonly color: Color;
  readonly fontSize: number;
  readonly fontFamily: FontFamily;
  readonly isVerticalWriting: boolean;
}

export interface Pen {
  readonly strokeWidth: number;
  readonly isStraight: boolean;
  readonly color: Color;
}

/** A stroke that is being drawn, or for whose bitmap there was no room. */
export interface LineObject extends Placed, Pen {
  readonly kind: 'line';
  /** Relative to (x, y). */
  readonly points: readonly Point[];
}

/** A finished stroke, as a bitmap. */
export interface CachedLineObject extends Placed {
  readonly kind: 'cachedLine';
  readonly image: ImageBitmap;
}

export type PaintObject = ImageObject | BubbleObject | TextObject | LineObject | CachedLineObject;

/** The objects that can be moved, changed and reordered. */
export type Layer = BubbleObject | TextObject;

export function isLayer(object: PaintObject | undefined): object is Layer {
  return object?.kind === 'bubble' || object?.kind === 'text';
}

export function placedAt({ x, y }: Point): Placement {
  return { x, y, scaleX: 1, scaleY: 1, rotation: 0 };
}

/** The picture's rectangle on the canvas. */
export function placeOf({ x, y, size }: ImageObject): Rect {
  return { x, y, ...size };
}

/** The area of an object, in its own coordinates. */
export function boundary(object: PaintObject): Rect {
  if (object.kind === 'line') return grown(boundsOf(object.points), object.strokeWidth / 2);
  const { width, height } = object.size;
  if (object.kind === 'text' && object.isVerticalWriting) {
    // The first column starts at the origin, and further ones are to its left.
    return { x: object.fontSize - height, y: 0, width: height, height: width };
  }
  return { ...origin, width, height };
}
