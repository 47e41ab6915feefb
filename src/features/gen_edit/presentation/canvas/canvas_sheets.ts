import { AffineTransFormer, type View } from '../../domain/affine_transformation';
import type { PaintObjects } from '../../domain/edit_history';
import type { Size } from '../../domain/geometry';
import { lookOf } from '../../domain/layer_look';
import { isLayer, type PaintObject } from '../../domain/paint_object';
import { paintFrames, paintObjects } from '../painting/edit_painter';
import { type Content, Sheet } from './sheet';

export interface Scene {
  readonly objects: PaintObjects;
  readonly selected: PaintObject | undefined;
  /** The selection has no frame while drawing. */
  readonly isPenChosen: boolean;
  readonly view: View;
  /** Whether fingers are moving a layer or the view. */
  readonly isMoving: boolean;
}

/**
 * Splits a scene into three canvases: the objects behind the selection, the selection, and those in
 * front of it. The frame has a fourth. So moving an object repaints at most one, however many there
 * are.
 */
export class CanvasSheets {
  readonly #sheets: readonly [Sheet, Sheet, Sheet, Sheet];

  constructor(
    host: HTMLElement,
    private readonly size: Size,
  ) {
    const sheet = () => new Sheet(host, size);
    this.#sheets = [sheet(), sheet(), sheet(), sheet()];
  }

  show({ objects, selected, isPenChosen, view, isMoving }: Scene): void {
    const [behind, active, inFront, frame] = this.#sheets;
    const toScreen = AffineTransFormer.from(view, this.size);
    const place = selected ? objects.findIndex(({ id }) => id === selected.id) : objects.length;
    const selection = objects.slice(place, place + 1);
    behind.show(group(objects.slice(0, place)), toScreen, isMoving);
    active.show({ ...single(selection), mayGrow: isPenChosen }, toScreen, isMoving);
    inFront.show(group(objects.slice(place + 1)), toScreen, isMoving);
    const framed = !isPenChosen && selected?.kind !== 'image' ? selection : [];
    frame.show({ ...single(framed), paint: paintFrames }, toScreen, isMoving);
  }

  /** Drops what is painted: after a font has loaded, the same objects look different. */
  forget(): void {
    for (const sheet of this.#sheets) sheet.forget();
  }

  remove(): void {
    for (const sheet of this.#sheets) sheet.remove();
  }
}

function group(objects: PaintObjects): Content {
  return { objects, look: objects, paint: paintObjects };
}

/** A layer's appearance doesn't depend on its placement, so its canvas can be moved with it. */
function single(objects: PaintObjects): Content {
  const [object] = objects;
  if (!isLayer(object)) return group(objects);
  const placement = AffineTransFormer.fromPaintObject(object);
  return { objects, look: Object.values(lookOf(object)!), placement, paint: paintObjects };
}
