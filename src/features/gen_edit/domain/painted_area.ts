import { contains, cornersOf, grown, overlapOf, type Rect } from './geometry';

/** Edges lie on such steps: they fall on whole pixels, and a small change needs no new canvas. */
const step = 32;
/** How much is painted beyond each edge of the screen for a move to uncover, as a share of its width. */
const reserve = 0.3;

/** Which part of the screen's plane to paint, for something that covers `reach`. Never empty. */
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

/** Whether a painted area holds all of `reach` that is in sight. */
export function showsAll(area: Rect, reach: Rect, inSight: Rect): boolean {
  const needed = overlapOf(reach, inSight);
  // Half a unit of grace: the corners have been through a matrix and its inverse.
  return !needed || cornersOf(needed).every((corner) => contains(grown(area, 0.5), corner));
}
