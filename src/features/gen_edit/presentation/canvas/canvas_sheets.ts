import { AffineTransFormer, type View } from '../../domain/affine_transformation';
import type { PaintObjects } from '../../domain/edit_history';
import type { Size } from '../../domain/geometry';
import type { PaintObject } from '../../domain/paint_object';
import { blankContext } from '../painting/blank_context';
import { paintFrame, paintObjects } from '../painting/edit_painter';

export interface Scene {
  readonly objects: PaintObjects;
  readonly selected: PaintObject | undefined;
  readonly isFramed: boolean;
  readonly view: View;
  readonly size: Size;
}

/**
 * Shows a scene on three canvases: what lies behind the selection, the selection, and what lies in
 * front of it; the frame has a fourth. So a move paints one object, however many there are.
 */
export class CanvasSheets {
  readonly #sheets = [new Sheet(), new Sheet(), new Sheet(), new Sheet()] as const;

  constructor(host: HTMLElement) {
    host.append(...this.#sheets.map(({ canvas }) => canvas));
  }

  show(scene: Scene): void {
    const { objects, selected, isFramed } = scene;
    const [behind, active, inFront, frame] = this.#sheets;
    const place = selected ? objects.findIndex(({ id }) => id === selected.id) : objects.length;
    behind.show(scene, objects.slice(0, place));
    active.show(scene, objects.slice(place, place + 1));
    inFront.show(scene, objects.slice(place + 1));
    frame.show(scene, selected && isFramed ? [selected] : [], (context, [object]) =>
      paintFrame(context, object!),
    );
  }

  /** The same objects look different now: a font has come. */
  forget(): void {
    for (const sheet of this.#sheets) sheet.forget();
  }

  remove(): void {
    for (const sheet of this.#sheets) sheet.remove();
  }
}

class Sheet {
  readonly canvas = document.createElement('canvas');
  #shown: readonly unknown[] = [];

  show({ view, size }: Scene, objects: PaintObjects, paint = paintObjects): void {
    const wanted = [view, size, ...objects];
    const isShown =
      wanted.length === this.#shown.length && wanted.every((it, at) => it === this.#shown[at]);
    if (isShown) return;
    this.#shown = wanted;
    this.canvas.style.visibility = objects.length === 0 ? 'hidden' : '';
    if (objects.length === 0) return;
    const context = blankContext(this.canvas, size);
    context.transform(...AffineTransFormer.from(view, size));
    paint(context, objects);
  }

  forget(): void {
    this.#shown = [];
  }

  remove(): void {
    // Safari gives a canvas's memory back at once only when it has no size.
    this.canvas.width = 0;
    this.canvas.remove();
  }
}
