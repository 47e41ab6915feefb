/*
 * Paints the editor's objects on a 2D context: whole scenes, selection frames and thumbnails.
 * Objects are painted in their own coordinates, and atPlaceOf wraps that step in their placement;
 * a thumbnail replaces the placement with a scale of its own. reachOf sends corners through the
 * same placement, to tell how far the painting extends without painting anything.
 */
import { AffineTransFormer, transformed } from '../../domain/affine_transformation';
import { cssColor } from '../../domain/color';
import type { PaintObjects } from '../../domain/edit_history';
import {
  boundsOf,
  cornersOf,
  grown,
  type Point,
  type Rect,
  type Size,
} from '../../domain/geometry';
import {
  boundary,
  type LineObject,
  type PaintObject,
  type TextObject,
} from '../../domain/paint_object';
import { pathOf } from '../../domain/stroke';
import { textFrame, textRuns } from '../../domain/text_layout';
import { cssFontOf } from './load_font';

type Context = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D;

const frameColor = '#9c27b0';
const frameWidth = 4;

/** Paints objects with their placement: for the screen, finished strokes and the export. */
export function paintObjects(context: Context, objects: PaintObjects): void {
  // The array's order is the painting order: later objects cover earlier ones.
  for (const object of objects) atPlaceOf(context, object, () => paintObject(context, object));
}

/** Paints the frame of the selection, which rotates and scales with its object. */
export function paintFrames(context: Context, objects: PaintObjects): void {
  // Set once for all frames: atPlaceOf saves the context after this and restores it to this state.
  context.strokeStyle = frameColor;
  context.lineWidth = frameWidth;
  for (const object of objects) {
    const { x, y, width, height } = object.kind === 'text' ? textFrame(object) : boundary(object);
    atPlaceOf(context, object, () => context.strokeRect(x, y, width, height));
  }
}

/** Points on the canvas whose bounds contain everything painted for these objects, with frames. */
export function reachOf(context: Context, objects: PaintObjects): readonly Point[] {
  return objects.flatMap((object) => {
    const placement = AffineTransFormer.fromPaintObject(object);
    const area = object.kind === 'text' ? textReach(context, object) : boundary(object);
    // Half of the frame's stroke, 2 of its 4 units, lies outside the rectangle. The margin is
    // added before the transformation because the stroke scales with the object, too. All corners
    // are needed, as a rotation can make any of them the outermost.
    return cornersOf(grown(area, frameWidth)).map((corner) => transformed(placement, corner));
  });
}

/** The text's box is computed from fixed advances; the glyphs may extend beyond it. */
function textReach(context: Context, object: TextObject): Rect {
  // measureText uses the context's current font, so this must come first. The font stays set
  // afterwards.
  context.font = cssFontOf(object);
  const ends = textRuns(object).map(({ text, x, y }) => ({
    x: x + context.measureText(text).width,
    y,
  }));
  // The ends take in runs that are wider than the frame, and the margin of one font size takes in
  // glyphs that overshoot their line.
  return grown(boundsOf([...cornersOf(textFrame(object)), ...ends]), object.fontSize);
}

/** Paints one object scaled to fit a box, regardless of its placement. */
export function paintThumbnail(context: Context, object: PaintObject, box: Size): void {
  const { width, height } = object.size;
  // With both sides 0, the scale would be infinite. If only one is 0, the division below uses the
  // other.
  if (width === 0 && height === 0) return;
  // The longer side decides: an object of 200 by 100 in a box of 50 by 50 gets the scale 0.25 and
  // is painted at 50 by 25.
  const scale = width > height ? box.width / width : box.height / height;
  context.imageSmoothingQuality = 'high';
  context.scale(scale, scale);
  paintObject(context, object);
}

function atPlaceOf(context: Context, object: PaintObject, paint: () => void): void {
  context.save();
  context.transform(...AffineTransFormer.fromPaintObject(object));
  paint();
  context.restore();
}

function paintObject(context: Context, object: PaintObject): void {
  if (object.kind === 'text') paintText(context, object);
  else if (object.kind === 'line') paintLine(context, object);
  else {
    const { width, height } = object.size;
    // Maps x to width - x, so the flipped image still fills its own box: at a width of 80, the
    // left edge lands on 80 and the right edge on 0. The flip remains on the context until a
    // caller restores it, as atPlaceOf does.
    if (object.kind === 'bubble' && object.isMirrored) context.transform(-1, 0, 0, 1, width, 0);
    context.drawImage(object.image, 0, 0, width, height);
  }
}

function paintText(context: Context, object: TextObject): void {
  context.font = cssFontOf(object);
  context.fillStyle = cssColor(object.color);
  context.textBaseline = 'middle';
  // With the 'middle' baseline, half a font size is added because y is the top of the run.
  for (const { text, x, y } of textRuns(object)) context.fillText(text, x, y + object.fontSize / 2);
}

function paintLine(context: Context, line: LineObject): void {
  context.strokeStyle = cssColor(line.color);
  context.lineWidth = line.strokeWidth;
  context.lineCap = 'round';
  context.lineJoin = 'round';
  context.beginPath();
  // On an empty path the first lineTo only sets the starting point, so no moveTo is needed.
  for (const { x, y } of pathOf(line)) context.lineTo(x, y);
  context.stroke();
}
