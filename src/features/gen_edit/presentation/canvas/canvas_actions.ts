import type { Ref } from '@/state';
import { AffineTransFormer, transformedBack } from '../../domain/affine_transformation';
import { currentPaintObjects } from '../../domain/edit_history';
import type { Movement } from '../../domain/fingers';
import { type Point, plus, type Size } from '../../domain/geometry';
import { detectTargetObject } from '../../domain/hit_test';
import { moved } from '../../domain/layer_changes';
import { newLine } from '../../domain/new_objects';
import { isLayer, type Layer, type PaintObject } from '../../domain/paint_object';
import { extendedTo } from '../../domain/stroke';
import { editImageUiStateProvider } from '../../state/edit_image_ui_state';
import { editToolsProvider, editViewProvider, isMovingProvider } from '../../state/edit_tools';
import { frozenLine } from '../painting/render';
import type { Gesture, TouchActions } from './touches';

/** What taps and gestures on the canvas do to the picture. Points are those of the screen. */
export class CanvasActions implements TouchActions {
  constructor(
    private readonly ref: Ref,
    private readonly size: Size,
  ) {}

  tap(point: Point): void {
    const target = this.#targetAt(point);
    if (target && target.id !== this.#selected?.id) this.#editor.selectPaintObject(target);
    else this.#editor.deSelectPaintObject();
  }

  start(focal: Point, firstFinger: Point): Gesture | undefined {
    if (this.#objects.length === 0) return undefined;
    if (this.ref.read(editToolsProvider).canvasMode !== 'select') return this.#draw(firstFinger);
    const target = this.#targetAt(focal);
    if (target === undefined) return undefined;
    const isMoving = this.ref.notifier(isMovingProvider);
    isMoving.set(true);
    return {
      move: isLayer(target) ? this.#takeLayer(target) : (movement) => this.#moveView(movement),
      end: () => isMoving.set(false),
    };
  }

  #draw(start: Point): Gesture {
    const tools = this.ref.notifier(editToolsProvider);
    tools.setMode('drawing');
    const { pen } = this.ref.read(editToolsProvider);
    this.#editor.addPaintObject(newLine(this.#onCanvas(start), pen));
    return {
      move: (_, firstFinger) => {
        const line = this.#selected;
        if (line?.kind !== 'line' || firstFinger === undefined) return;
        this.#editor.updatePaintObjectWithoutHistory(extendedTo(line, this.#onCanvas(firstFinger)));
      },
      end: () => {
        const line = this.#selected;
        if (line?.kind === 'line') this.#editor.updatePaintObjectWithoutHistory(frozenLine(line));
        if (this.ref.read(editToolsProvider).canvasMode === 'drawing') tools.setMode('drawStandBy');
      },
    };
  }

  #takeLayer(target: Layer): Gesture['move'] {
    this.#editor.startMovePaintObject(target);
    return (movement) => {
      // Another finger may have deleted it meanwhile, or undone it.
      const layer = this.#objects.find(({ id }) => id === target.id);
      if (isLayer(layer)) this.#editor.updatePaintObjectWithoutHistory(moved(layer, movement));
    };
  }

  #moveView({ shift, factor }: Movement): void {
    this.ref
      .notifier(editViewProvider)
      .update(({ scale, offset }) => ({ scale: scale * factor, offset: plus(offset, shift) }));
  }

  #targetAt(point: Point): PaintObject | undefined {
    return detectTargetObject(this.#objects, this.#onCanvas(point));
  }

  #onCanvas(point: Point): Point {
    const view = AffineTransFormer.from(this.ref.read(editViewProvider), this.size);
    return transformedBack(view, point);
  }

  get #editor() {
    return this.ref.notifier(editImageUiStateProvider);
  }

  get #objects() {
    return currentPaintObjects(this.ref.read(editImageUiStateProvider));
  }

  get #selected() {
    return this.ref.read(editImageUiStateProvider).lastSelectedPaintObject;
  }
}
