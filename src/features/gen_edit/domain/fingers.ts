import { distance, minus, origin, type Point, plus } from './geometry';

/** The positions of the fingers on the canvas, in the order in which they touched it. */
export type Fingers = readonly Point[];

export interface Movement {
  readonly shift: Point;
  readonly factor: number;
  /** In radians, clockwise. */
  readonly turn: number;
}

export const noMovement: Movement = { shift: origin, factor: 1, turn: 0 };

export function focalPoint(fingers: Fingers): Point {
  const { x, y } = fingers.reduce(plus, origin);
  return { x: x / fingers.length, y: y / fingers.length };
}

/** Compares the same fingers at two moments, so that nothing jumps when one is added or lifted. */
export function movementBetween(before: Fingers, after: Fingers): Movement {
  const shift = minus(focalPoint(after), focalPoint(before));
  const [spanBefore, spanAfter] = [spanOf(before), spanOf(after)];
  if (spanBefore === 0 || spanAfter === 0) return { ...noMovement, shift };
  return { shift, factor: spanAfter / spanBefore, turn: angleOf(after) - angleOf(before) };
}

function spanOf(fingers: Fingers): number {
  const focal = focalPoint(fingers);
  return fingers.reduce((sum, finger) => sum + distance(finger, focal), 0);
}

function angleOf([first, second]: Fingers): number {
  const { x, y } = minus(second!, first!);
  return Math.atan2(y, x);
}
