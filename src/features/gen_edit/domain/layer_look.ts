import { origin } from './geometry';
import { isLayer, type Layer, type PaintObject, placedAt } from './paint_object';

/** A layer apart from its place. Whatever shows only this has nothing to do in a drag or a pinch. */
export function lookOf(object: PaintObject | undefined): Layer | undefined {
  return isLayer(object) ? { ...object, ...placedAt(origin) } : undefined;
}
