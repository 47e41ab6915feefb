import { contains, cornersOf, grown, overlapOf, type Rect } from './geometry';

/** Edges are rounded to this step, so that small changes need no new canvas. */
const step = 32;
/** The margin painted around the screen during a move, as a share of the screen's width. */
const reserve = 0.3;

/** The area to paint, in screen coordinates, for content with the bounds `reach`. Never empty. */
export function areaToPaint(reach: Rect, screen: Rect, isMoving: boolean): Rect {
  const wanted = overlapOf(reach, grown(screen, isMoving ? screen.width * reserve : 0));
  if (wanted === undefined) return { x: screen.x, y: screen.y, width: step, height: step };
  const [x, y] = [Math.floor(wanted.x / step) * step, Math.floor(wanted.y / step) * step];
  const upTo = (length: number) => Math.ceil(length / step) * step;
  return {
    x,
    y,
    width: upTo(wanted.x + wanted.width - x),
    height: upTo(wanted.y + wanted.height - y),
  };
}

/** Whether a painted area contains the visible part of `reach`. */
export function showsAll(area: Rect, reach: Rect, inSight: Rect): boolean {
  const needed = overlapOf(reach, inSight);
  // Allows half a unit for rounding: the corners went through a matrix and its inverse.
  return !needed || cornersOf(needed).every((corner) => contains(grown(area, 0.5), corner));
}
