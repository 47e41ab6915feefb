import { black, white } from './color';
import { defaultFontFamily } from './fonts';
import { centered, centerOf, minus, origin, type Point, type Rect, type Size } from './geometry';
import {
  type BubbleObject,
  type ImageObject,
  type Layer,
  type LineObject,
  type Pen,
  placedAt,
  type TextObject,
} from './paint_object';

export const bubbleSize: Size = { width: 240, height: 180 };

const fontSize = 48;
const wordSize: Size = { width: 3 * fontSize, height: fontSize };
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

/**
 * In a portrait canvas a picture is fitted to the width: a tall one may extend beyond the canvas,
 * and can be panned. In a low canvas, most of it would be hidden.
 */
function fitted({ width, height }: Size, canvas: Size): Size {
  const [byWidth, byHeight] = [canvas.width / width, canvas.height / height];
  const isByWidth = byWidth < 1 && (byWidth < byHeight || canvas.height >= canvas.width);
  const scale = isByWidth ? byWidth : Math.min(byHeight, 1);
  return { width: width * scale, height: height * scale };
}

/** Where to place a new layer: on the picture, and as close to its own place as possible. */
export function startOnPicture(layer: Layer, picture: Rect): Point {
  // A text is empty at first, so room for one word is assumed.
  const { width, height } = layer.kind === 'text' ? wordSize : layer.size;
  const within = (wanted: number, start: number, room: number) =>
    room < 0 ? start + room / 2 : Math.min(Math.max(wanted, start), start + room);
  return {
    x: within(layer.x, picture.x, picture.width - width),
    y: within(layer.y, picture.y, picture.height - height),
  };
}

export function newText(start: Point): TextObject {
  return {
    kind: 'text',
    ...newAt(start),
    text: '',
    color: black,
    fontSize,
    fontFamily: defaultFontFamily,
    isVerticalWriting: false,
    size: noSize,
  };
}

export function newBubble(imagePath: string, image: ImageBitmap, middle: Point): BubbleObject {
  return {
    kind: 'bubble',
    ...newAt(minus(middle, centerOf(bubbleSize))),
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
