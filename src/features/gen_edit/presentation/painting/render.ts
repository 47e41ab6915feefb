import type { PaintObjects } from '../../domain/edit_history';
import type { Rect, Size } from '../../domain/geometry';
import {
  type CachedLineObject,
  type LineObject,
  placedAt,
  placeOf,
} from '../../domain/paint_object';
import { strokeBitmapOf } from '../../domain/stroke';
import { paintObjects } from './edit_painter';

/** Converts a finished stroke to a bitmap in the same place. */
export function frozenLine(line: LineObject): CachedLineObject {
  const { area, ...pixels } = strokeBitmapOf(line);
  return {
    kind: 'cachedLine',
    id: line.id,
    ...placedAt(area),
    size: { width: area.width, height: area.height },
    image: render([line], area, pixels).transferToImageBitmap(),
  };
}

/**
 * Renders the picture with all objects as a PNG, in the picture's own size. The fonts of its texts
 * must be loaded.
 */
export function exportPicture(objects: PaintObjects): Promise<Blob> {
  const picture = objects.find((object) => object.kind === 'image')!;
  return render(objects, placeOf(picture), picture.image).convertToBlob({ type: 'image/png' });
}

/** Paints an area of the canvas at a size in pixels. */
function render(objects: PaintObjects, area: Rect, pixels: Size): OffscreenCanvas {
  const canvas = new OffscreenCanvas(pixels.width, pixels.height);
  const context = canvas.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  context.scale(pixels.width / area.width, pixels.height / area.height);
  context.translate(-area.x, -area.y);
  paintObjects(context, objects);
  return canvas;
}
