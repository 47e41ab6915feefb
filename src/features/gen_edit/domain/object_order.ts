import type { PaintObjects } from './edit_history';
import { isLayer } from './paint_object';

/** Swaps an object with its neighbour. Undefined if there is none, or if it is the picture. */
export function swapped(objects: PaintObjects, id: string, step: 1 | -1): PaintObjects | undefined {
  const from = objects.findIndex((object) => object.id === id);
  const to = from + step;
  return from < 1 || to < 1 || to >= objects.length ? undefined : shifted(objects, from, to);
}

/**
 * Moves a layer directly behind another one. Both indexes count only layers, before the move. An
 * index past the last layer moves it in front of everything, including strokes.
 */
export function reordered(
  objects: PaintObjects,
  oldIndex: number,
  newIndex: number,
): PaintObjects | undefined {
  const places = objects.flatMap((object, place) => (isLayer(object) ? [place] : []));
  const from = places[oldIndex];
  const before = places[newIndex] ?? objects.length;
  if (from === undefined || from === before) return undefined;
  return shifted(objects, from, from < before ? before - 1 : before);
}

function shifted(objects: PaintObjects, from: number, to: number): PaintObjects {
  return objects.toSpliced(from, 1).toSpliced(to, 0, objects[from]!);
}
