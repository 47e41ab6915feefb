/** In canvas units: the logical pixels of the drawing area, before its pan and zoom. */
export interface Point {
  readonly x: number;
  readonly y: number;
}

export interface Size {
  readonly width: number;
  readonly height: number;
}

/**
 * Being a `Point` as well, a rectangle can be passed where its corner is meant, as `contains` does
 * with `minus`.
 */
export type Rect = Point & Size;

export const origin: Point = { x: 0, y: 0 };

export function plus(a: Point, b: Point): Point {
  return { x: a.x + b.x, y: a.y + b.y };
}

export function minus(a: Point, b: Point): Point {
  return { x: a.x - b.x, y: a.y - b.y };
}

export function distance(a: Point, b: Point): number {
  return Math.hypot(a.x - b.x, a.y - b.y);
}

/**
 * All edges count as inside, so a box without a size still contains its own origin.
 */
export function contains(rect: Rect, point: Point): boolean {
  const { x, y } = minus(point, rect);
  return x >= 0 && x <= rect.width && y >= 0 && y <= rect.height;
}

/**
 * The left side comes first, and on either side the top precedes the bottom.
 */
export function cornersOf({ x, y, width, height }: Rect): readonly Point[] {
  return [x, x + width].flatMap((side) => [
    { x: side, y },
    { x: side, y: y + height },
  ]);
}

export function grown({ x, y, width, height }: Rect, margin: number): Rect {
  return { x: x - margin, y: y - margin, width: width + 2 * margin, height: height + 2 * margin };
}

/**
 * Rectangles that merely touch don't overlap: spans from 0 to 10 and from 10 to 20 leave a width
 * of 0, hence `undefined`.
 */
export function overlapOf(a: Rect, b: Rect): Rect | undefined {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  const width = Math.min(a.x + a.width, b.x + b.width) - x;
  const height = Math.min(a.y + a.height, b.y + b.height) - y;
  return width > 0 && height > 0 ? { x, y, width, height } : undefined;
}

/**
 * Starts from the first point, as starting from the origin would stretch the bounds to it. One
 * point gives a rectangle without a size, and no points give one at the origin.
 */
export function boundsOf(points: readonly Point[]): Rect {
  let { x: left, y: top } = points[0] ?? origin;
  let [right, bottom] = [left, top];
  for (const { x, y } of points) {
    left = Math.min(left, x);
    right = Math.max(right, x);
    top = Math.min(top, y);
    bottom = Math.max(bottom, y);
  }
  return { x: left, y: top, width: right - left, height: bottom - top };
}

export function centerOf({ width, height }: Size): Point {
  return { x: width / 2, y: height / 2 };
}

/** The origin of a box that is centred in an area. */
export function centered(box: Size, area: Size): Point {
  return { x: (area.width - box.width) / 2, y: (area.height - box.height) / 2 };
}
