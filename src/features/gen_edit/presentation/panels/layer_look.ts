import { origin } from '../../domain/geometry';
import { isLayer, type Layer, type PaintObject, placedAt } from '../../domain/paint_object';

/** A layer apart from its place. Panels watch this, so that a drag or a pinch renders none of them. */
export function lookOf(object: PaintObject | undefined): Layer | undefined {
  return isLayer(object) ? { ...object, ...placedAt(origin) } : undefined;
}
