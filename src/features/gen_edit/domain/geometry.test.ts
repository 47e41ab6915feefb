/*
 * Checks where things end up on the canvas and the screen: the view, new and refitted objects,
 * touches, and the bitmaps of strokes. The cases are built with the editor's own constructors and
 * then compared as plain numbers, mostly by mapping a known point through a matrix. The canvases,
 * the pen and the box below are shared, and tests change copies of them.
 */
import { expect, test } from 'vitest';
import {
  AffineTransFormer,
  keepingInSight,
  transformed,
  uncovering,
} from './affine_transformation';
import { black } from './color';
import { currentPaintObjects, historyFrom, pushed, undone } from './edit_history';
import { minus, origin } from './geometry';
import { detectTargetObject } from './hit_test';
import { newBasePicture, newLine, newText, startOnPicture } from './new_objects';
import { boundary, type PaintObject } from './paint_object';
import { refitted } from './refitted';
import { extendedTo, strokeBitmapOf } from './stroke';
import { withText } from './text_layout';

const canvas = { width: 400, height: 600 };
const lowCanvas = { width: 600, height: 300 };
/**
 * Only the two dimensions, which are enough for fitting, so that no image has to be decoded.
 */
const bitmap = (width: number, height: number) => ({ width, height }) as ImageBitmap;
const pen = { color: black, strokeWidth: 10, isStraight: false };
/**
 * Its centre is (60, 45), from which the turned and scaled corners further down are measured.
 */
const box = { ...newText(origin), x: 10, y: 20, size: { width: 100, height: 50 } };

// The point that lands on the centre is (200, 300) minus the offset, so (190, 300). The canvas's
// centre is 10 to the right of that, which the zoom doubles to 20.
test('the view pans first, and zooms about the centre', () => {
  const view = AffineTransFormer.from({ scale: 2, offset: { x: 10, y: 0 } }, canvas);
  expect(transformed(view, { x: 200, y: 300 })).toEqual({ x: 220, y: 300 });
  expect(transformed(view, origin)).toEqual({ x: -180, y: -300 });
});

// A single point has no height, so it moves to the middle of the free part. In the third case it
// is seen at 300 + 2 · 50 = 400, below 320, and goes to 160.
test.each([
  ['stays where it is seen', 1, 0, 320, 300],
  ['moves out from under a panel', 1, 0, 200, 100],
  ['moves out in a zoomed and panned view', 2, 50, 320, 160],
  ['comes back from above the screen', 1, -400, 320, 160],
])("the canvas's centre %s", (_, scale, pan, freeHeight, y) => {
  const center = { x: 200, y: 300 };
  const view = uncovering({ scale, offset: { x: 0, y: pan } }, canvas, [center], freeHeight);
  expect(transformed(AffineTransFormer.from(view, canvas), center)).toEqual({ x: 200, y });
});

// A picture has to reach into the range from 100 to 300 across and from 120 to 300 down. In the
// second case its right edge is at -700, so it moves by 800, from -1900 to -1100.
test.each([
  ['may be fitted at its foot', 1, [0, 0], [0, 200, 400, 200]],
  ['is moved back from the left', 3, [-500, 0], [-1100, 0, 1200, 600]],
  ['is moved back from below', 3, [0, 900], [-400, 300, 1200, 600]],
  ['stays large enough for two fingers', 0.01, [0, 0], [150, 275, 100, 50]],
])('a picture that is zoomed and panned %s', (_, scale, [x, y], shown) => {
  const picture = { x: 0, y: 200, width: 400, height: 200 };
  const view = keepingInSight({ scale, offset: { x: x!, y: y! } }, canvas, picture);
  const toScreen = AffineTransFormer.from(view, canvas);
  const [start, end] = [picture, { x: 400, y: 400 }].map((corner) => transformed(toScreen, corner));
  const size = minus(end!, start!);
  // Panning divides by the scale, here 3, so the results may be off by a tiny fraction.
  expect([start!.x, start!.y, size.x, size.y].map(Math.round)).toEqual(shown);
});

// The assumed word is 144 by 48, so the last start that fits is (400 - 144, 400 - 48) = (256,
// 352).
test.each([
  ['at its place', { x: 60, y: 250 }, { x: 60, y: 250 }],
  ['at the near edge', { x: 60, y: 100 }, { x: 60, y: 200 }],
  ['with room for a word', { x: 390, y: 390 }, { x: 256, y: 352 }],
])('a new text is placed on the picture %s', (_, wanted, start) => {
  const picture = { x: 0, y: 200, width: 400, height: 200 };
  expect(startOnPicture(newText(wanted), picture)).toEqual(start);
});

test('resizing the canvas keeps all objects in place on the picture, in the undo history too', () => {
  const picture = newBasePicture(bitmap(800, 800), canvas);
  const layer = { ...box, scaleX: 2, rotation: 1 };
  // The second step lacks the layer. Undoing after the resize shows whether a step that wasn't
  // current was refitted as well.
  const before = pushed(historyFrom([picture, layer]), [picture]);
  const after = undone(refitted(before, lowCanvas));
  const [fitted, refit] = currentPaintObjects(after);
  expect(fitted).toMatchObject({ id: picture.id, x: 150, y: 0, size: { width: 300 } });
  const cornerOf = (object: PaintObject, on: PaintObject) =>
    minus(transformed(AffineTransFormer.fromPaintObject(object), origin), on);
  const was = cornerOf(layer, picture);
  // The picture shrinks from 400 to 300 wide, so distances from its corner shrink by 0.75.
  expect(cornerOf(refit!, fitted!)).toEqual({
    x: expect.closeTo(was.x * 0.75),
    y: expect.closeTo(was.y * 0.75),
  });
});

// From the centre the corner is at (-50, -25), and a quarter turn brings it to (25, -50). Doubling
// x afterwards gives (50, -50), hence (110, -5). Scaling first would give (85, -55).
test.each([
  [{}, 10, 20],
  [{ scaleX: 2, scaleY: 2 }, -40, -5],
  [{ rotation: Math.PI / 2 }, 85, -5],
  [{ rotation: Math.PI / 2, scaleX: 2 }, 110, -5],
])("an object's corner turns, then scales, about its centre: %j", (placement, x, y) => {
  const corner = transformed(AffineTransFormer.fromPaintObject({ ...box, ...placement }), origin);
  expect(corner).toEqual({ x: expect.closeTo(x), y: expect.closeTo(y) });
});

test.each([
  ['by its width, though it gets too tall', 800, 1600, { x: 0, y: -100, width: 400 }],
  ['by its height', 300, 1200, { x: 125, y: 0, width: 150 }],
  ['at its own size', 200, 100, { x: 100, y: 250, width: 200 }],
  ['as a whole into a low canvas', 800, 1600, { x: 225, y: 0, width: 150 }, lowCanvas],
])('a picture is fitted %s', (_, width, height, place, into = canvas) => {
  const { x, y, size } = newBasePicture(bitmap(width, height), into);
  expect({ x, y, width: size.width }).toEqual(place);
});

test('a touch hits the topmost layer as it is turned, then the picture, and never a stroke', () => {
  const picture = newBasePicture(bitmap(400, 400), canvas);
  const flat = { ...box, id: 'flat', x: 150, y: 275 };
  const upright = { ...flat, id: 'upright', rotation: Math.PI / 2 };
  // The stroke is topmost and passes through (200, 300), yet the touch there has to find the layer
  // below it.
  const stroke = extendedTo(newLine(origin, pen), { x: 400, y: 600 });
  const at = (x: number, y: number) =>
    detectTargetObject([picture, flat, upright, stroke], { x, y })?.id;
  expect([at(200, 300), at(200, 255), at(155, 300), at(155, 255), at(200, 50)]).toEqual([
    'upright',
    'upright',
    'flat',
    picture.id,
    undefined,
  ]);
});

// The font size is 48, so three columns are 144 wide. The first spans 0 to 48, and the other two
// reach back to -96.
test('further columns of a vertical text are left of its origin', () => {
  const text = withText({ ...box, isVerticalWriting: true }, 'ああ\nい\nう');
  expect(boundary(text)).toEqual({ x: -96, y: 0, width: 144, height: 96 });
});

// Half the pen's width is added on all sides, and the bitmap has two pixels per unit. The endless
// stroke is limited to 4096 pixels, at which its height would round to nothing, so 1 is expected.
test.each([
  ['a level stroke', { x: -50, y: 20 }, { x: -55, y: 15, width: 70, height: 10 }, [140, 20]],
  ['a dot', { x: 10, y: 20 }, { x: 5, y: 15, width: 10, height: 10 }, [20, 20]],
  ['an endless one', { x: 1e6, y: 20 }, { x: 5, y: 15, width: 1e6, height: 10 }, [4096, 1]],
])('the bitmap of %s covers its width, and can be made', (_, end, area, [width, height]) => {
  const line = extendedTo(newLine({ x: 10, y: 20 }, pen), end);
  expect(strokeBitmapOf(line)).toEqual({ area, width, height });
});

test('a straight stroke ignores the path of the finger', () => {
  const start = newLine(origin, { ...pen, isStraight: true });
  // If the first end were kept, the area would be 310 wide and high.
  const line = extendedTo(extendedTo(start, { x: 300, y: 300 }), { x: 50, y: 0 });
  expect(strokeBitmapOf(line).area).toEqual({ x: -5, y: -5, width: 60, height: 10 });
});
