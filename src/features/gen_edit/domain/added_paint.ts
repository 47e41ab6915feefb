import type { PaintObjects } from './edit_history';

/** What to paint over `before` to get `after`. Undefined if something has to be removed. */
export function addedPaint(before: PaintObjects, after: PaintObjects): PaintObjects | undefined {
  const changed = before.findIndex((object, at) => object !== after[at]);
  if (changed === -1) return after.slice(before.length);
  const [was, line] = [before[changed], after[changed]];
  const isOnTop = changed === before.length - 1 && changed === after.length - 1;
  if (!isOnTop || was?.kind !== 'line' || line?.kind !== 'line') return undefined;
  if (line.id !== was.id || line.isStraight) return undefined;
  // The stroke is finished. Painted in one piece, its edges are smoother.
  if (line.points === was.points) return undefined;
  return [{ ...line, points: line.points.slice(was.points.length - 1) }];
}
