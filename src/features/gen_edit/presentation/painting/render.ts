import { encodeCanvas } from '@/platform/encode_canvas';
import type { PaintObjects } from '../../domain/edit_history';
import type { Rect, Size } from '../../domain/geometry';
import {
  type CachedLineObject,
  type LineObject,
  placedAt,
  placeOf,
} from '../../domain/paint_object';
import { pathOf, strokeBitmapOf } from '../../domain/stroke';
import { paintObjects } from './edit_painter';

/** In pixels of 4 bytes. Without a limit, a phone might end the page, and lose the drawing. */
const roomForStrokes = 50e6;
/** The bitmaps of finished strokes, in all open editors. */
let strokeBitmaps: readonly WeakRef<ImageBitmap>[] = [];

/** Converts a finished stroke to a bitmap in the same place. Without room for it, it stays a line. */
export function frozenLine(line: LineObject): CachedLineObject | LineObject {
  const { area, ...pixels } = strokeBitmapOf(line);
  if (!hasRoomFor(pixels)) return { ...line, points: pathOf(line) };
  const image = render([line], area, pixels).transferToImageBitmap();
  strokeBitmaps = [...strokeBitmaps, new WeakRef(image)];
  return {
    kind: 'cachedLine',
    id: line.id,
    ...placedAt(area),
    size: { width: area.width, height: area.height },
    image,
  };
}

function hasRoomFor(pixels: Size): boolean {
  // A closed bitmap has no width.
  strokeBitmaps = strokeBitmaps.filter((bitmap) => bitmap.deref()?.width);
  const sizes = [pixels, ...strokeBitmaps.map((bitmap) => bitmap.deref()!)];
  return sizes.reduce((sum, { width, height }) => sum + width * height, 0) <= roomForStrokes;
}

/**
 * Renders the picture with all objects as a PNG, in the picture's own size. The fonts of its texts
 * must be loaded.
 */
export function exportPicture(objects: PaintObjects): Promise<Blob> {
  const picture = objects.find((object) => object.kind === 'image')!;
  return encodeCanvas(render(objects, placeOf(picture), picture.image));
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
