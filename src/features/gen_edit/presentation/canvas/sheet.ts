import { addedPaint } from '../../domain/added_paint';
import { type Matrix, transformed } from '../../domain/affine_transformation';
import type { PaintObjects } from '../../domain/edit_history';
import { boundsOf, cornersOf, origin, type Rect, type Size } from '../../domain/geometry';
import { areaToPaint, showsAll } from '../../domain/painted_area';
import { blankContext } from '../painting/blank_context';
import { reachOf } from '../painting/edit_painter';

export interface Content {
  readonly objects: PaintObjects;
  /** While these values are the same, only the placement of the objects can differ. */
  readonly look: readonly unknown[];
  readonly placement?: Matrix;
  /** Starts with the size of the screen: enlarging the canvas during a stroke would delay it. */
  readonly mayGrow?: boolean;
  paint(context: CanvasRenderingContext2D, objects: PaintObjects): void;
}

/** Areas are in screen coordinates at the time of painting. */
interface Painted {
  readonly content: Content;
  /** The matrix from the content to the screen. */
  readonly pose: DOMMatrix;
  /** The bounds of the content, including what is off-screen. */
  readonly reach: Rect;
  readonly area: Rect;
}

/** Enlarged more than this by a pinch, the canvas looks blurred and is repainted. */
const largestStretch = 2;

/**
 * A canvas no larger than its visible content. During a gesture it is moved by a CSS transform,
 * which costs no work on the main thread, and it is repainted when the fingers are lifted.
 */
export class Sheet {
  readonly #canvas = document.createElement('canvas');
  readonly #screen: Rect;
  #painted: Painted | undefined;

  constructor(host: HTMLElement, size: Size) {
    this.#screen = { ...origin, ...size };
    host.append(this.#canvas);
  }

  show(content: Content, toScreen: Matrix, isMoving: boolean): void {
    const isEmpty = content.objects.length === 0;
    this.#canvas.style.visibility = isEmpty ? 'hidden' : '';
    if (isEmpty) {
      this.forget();
      return;
    }
    const pose = new DOMMatrix([...toScreen]).multiply(
      content.placement && new DOMMatrix([...content.placement]),
    );
    if (this.#follow(content, pose, isMoving) || this.#add(content, pose, toScreen)) return;

    const reach = this.#reachOf(content.objects, toScreen);
    const area = areaToPaint(content.mayGrow ? this.#screen : reach, this.#screen, isMoving);
    const context = blankContext(this.#canvas, area);
    context.translate(-area.x, -area.y);
    context.transform(...toScreen);
    content.paint(context, content.objects);
    Object.assign(this.#canvas.style, { width: `${area.width}px`, height: `${area.height}px` });
    this.#place(area, new DOMMatrix());
    this.#painted = { content, pose, reach, area };
  }

  forget(): void {
    this.#painted = undefined;
  }

  remove(): void {
    // Safari frees a canvas's memory immediately only if its size is 0.
    this.#canvas.width = 0;
    this.#canvas.remove();
  }

  /** Moves what is already painted, if that is sufficient. */
  #follow({ look }: Content, pose: DOMMatrix, isMoving: boolean): boolean {
    const painted = this.#painted;
    if (painted?.content.look.length !== look.length) return false;
    if (look.some((value, at) => value !== painted.content.look[at])) return false;
    if (!isMoving && `${pose}` !== `${painted.pose}`) return false;
    const move = pose.multiply(painted.pose.inverse());
    if (Math.hypot(move.a, move.b) > largestStretch) return false;
    const back = move.inverse();
    const inSight = boundsOf(cornersOf(this.#screen).map((corner) => back.transformPoint(corner)));
    if (!showsAll(painted.area, painted.reach, inSight)) return false;
    this.#place(painted.area, move);
    return true;
  }

  /** Paints only the added objects, if nothing else has changed and they fit. */
  #add(content: Content, pose: DOMMatrix, toScreen: Matrix): boolean {
    const painted = this.#painted;
    if (painted === undefined || `${pose}` !== `${painted.pose}`) return false;
    const added = addedPaint(painted.content.objects, content.objects);
    if (added === undefined) return false;
    const reach = this.#reachOf(content.objects, toScreen);
    if (!showsAll(painted.area, reach, this.#screen)) return false;
    content.paint(this.#context, added);
    this.#place(painted.area, new DOMMatrix());
    this.#painted = { ...painted, content, reach };
    return true;
  }

  #place({ x, y }: Rect, move: DOMMatrix): void {
    this.#canvas.style.transform = `${move.translate(x, y)}`;
  }

  #reachOf(objects: PaintObjects, toScreen: Matrix): Rect {
    return boundsOf(reachOf(this.#context, objects).map((point) => transformed(toScreen, point)));
  }

  get #context(): CanvasRenderingContext2D {
    return this.#canvas.getContext('2d')!;
  }
}
