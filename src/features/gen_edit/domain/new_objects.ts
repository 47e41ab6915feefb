import { black, white } from './color';
import { defaultFontFamily } from './fonts';
import { centered, origin, type Point, type Size } from './geometry';
import {
  type BubbleObject,
  type ImageObject,
  type LineObject,
  type Pen,
  placedAt,
  type TextObject,
} from './paint_object';

export const bubbleSize: Size = { width: 240, height: 180 };

const noSize: Size = { width: 0, height: 0 };

let lastId = 0;

function newAt(point: Point) {
  lastId += 1;
  return { id: String(lastId), ...placedAt(point) };
}

export function newBasePicture(image: ImageBitmap, canvas: Size): ImageObject {
  const size = fitted(image, canvas);
  return { kind: 'image', ...newAt(centered(size, canvas)), image, size };
}

/** The width counts first: a tall picture may reach beyond the canvas, and is panned there. */
function fitted({ width, height }: Size, canvas: Size): Size {
  if (canvas.width < width) return { width: canvas.width, height: (height * canvas.width) / width };
  if (canvas.height < height) {
    return { width: (width * canvas.height) / height, height: canvas.height };
  }
  return { width, height };
}

export function newText(canvas: Size): TextObject {
  return {
    kind: 'text',
    ...newAt({ x: canvas.width / 6, y: canvas.height / 6 }),
    text: '',
    color: black,
    fontSize: 48,
    fontFamily: defaultFontFamily,
    isVerticalWriting: false,
    size: noSize,
  };
}

export function newBubble(imagePath: string, image: ImageBitmap, canvas: Size): BubbleObject {
  return {
    kind: 'bubble',
    ...newAt(centered(bubbleSize, canvas)),
    imagePath,
    color: white,
    image,
    isMirrored: false,
    size: bubbleSize,
  };
}

export function newLine(start: Point, pen: Pen): LineObject {
  return { kind: 'line', ...newAt(start), ...pen, points: [origin], size: noSize };
}
