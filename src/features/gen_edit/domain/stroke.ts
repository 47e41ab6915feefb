import { boundsOf, minus, type Point, type Rect } from './geometry';
import type { LineObject } from './paint_object';

/** Pixels per canvas unit in the bitmap of a finished stroke. */
const fullResolution = 2;
/** Limits the bitmap's size: the zoom is unlimited, but a phone's memory isn't. */
const largestSide = 4096;

export function extendedTo(line: LineObject, point: Point): LineObject {
  const points = [...line.points, minus(point, line)];
  const { width, height } = boundsOf(points);
  return { ...line, points, size: { width, height } };
}

/** The points that the stroke connects. */
export function pathOf({ points, isStraight }: LineObject): readonly Point[] {
  return isStraight && points.length > 2 ? [points[0]!, points.at(-1)!] : points;
}

/** The area of a stroke on the canvas, including its width, and its bitmap's size in pixels. */
export function strokeBitmapOf(line: LineObject): { area: Rect; width: number; height: number } {
  const { strokeWidth } = line;
  const bounds = boundsOf(pathOf(line));
  const area = {
    x: line.x + bounds.x - strokeWidth / 2,
    y: line.y + bounds.y - strokeWidth / 2,
    width: bounds.width + strokeWidth,
    height: bounds.height + strokeWidth,
  };
  const resolution = Math.min(fullResolution, largestSide / Math.max(area.width, area.height));
  const pixels = (length: number) => Math.max(1, Math.floor(length * resolution));
  return { area, width: pixels(area.width), height: pixels(area.height) };
}
