import { addedPaint } from '../../domain/added_paint';
import { type Matrix, transformed } from '../../domain/affine_transformation';
import type { PaintObjects } from '../../domain/edit_history';
import { boundsOf, cornersOf, origin, type Rect, type Size } from '../../domain/geometry';
import { areaToPaint, showsAll } from '../../domain/painted_area';
import { blankContext } from '../painting/blank_context';
import { reachOf } from '../painting/edit_painter';

export interface Content {
  readonly objects: PaintObjects;
  /** While these values stay the same, the objects differ in their placement at most. */
  readonly look: readonly unknown[];
  readonly placement?: Matrix;
  /** It gets the whole screen at once: a canvas that grew with a stroke would hold it up. */
  readonly mayGrow?: boolean;
  paint(context: CanvasRenderingContext2D, objects: PaintObjects): void;
}

/** Areas are those of the screen at the time of painting. */
interface Painted {
  readonly content: Content;
  /** What took the content to the screen. */
  readonly pose: DOMMatrix;
  /** All that the content covers, also beyond the screen. */
  readonly reach: Rect;
  readonly area: Rect;
}

/** Beyond this, a sheet that a pinch has enlarged looks blurred. */
const largestStretch = 2;

/**
 * A canvas no larger than what it shows. Under moving fingers it is moved as a whole, which costs
 * the page's thread nothing, and it is painted anew once they leave.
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
    // Safari gives a canvas's memory back at once only when it has no size.
    this.#canvas.width = 0;
    this.#canvas.remove();
  }

  /** Shows the content with what is painted already, if that will do. */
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

  /** Paints only what has come on top, if nothing else has changed and it fits. */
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
