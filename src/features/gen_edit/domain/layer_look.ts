import { origin } from './geometry';
import { isLayer, type Layer, type PaintObject, placedAt } from './paint_object';

/** A layer's appearance, without its placement. A component that watches it ignores drags. */
export function lookOf(object: PaintObject | undefined): Layer | undefined {
  return isLayer(object) ? { ...object, ...placedAt(origin) } : undefined;
}
