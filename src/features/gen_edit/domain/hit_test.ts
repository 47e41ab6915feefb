import { AffineTransFormer, transformedBack } from './affine_transformation';
import { contains, type Point } from './geometry';
import { boundary, isLayer, type PaintObject } from './paint_object';

/** The topmost layer at a point of the canvas, or else the picture. Strokes are never hit. */
export function detectTargetObject(
  objects: readonly PaintObject[],
  point: Point,
): PaintObject | undefined {
  return objects.findLast(
    (object) =>
      (isLayer(object) || object.kind === 'image') &&
      contains(boundary(object), transformedBack(AffineTransFormer.fromPaintObject(object), point)),
  );
}
