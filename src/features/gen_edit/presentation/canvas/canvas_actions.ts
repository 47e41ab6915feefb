/*
 * Turns the taps and gestures that `Touches` reports into changes of the shared editor state.
 * `start` chooses by mode and target what a gesture does: the pen draws a line, a layer is moved,
 * and any other target moves the view. The returned `move` applies one movement at a time to the
 * current state, and `end` has to follow, as it finishes the line or resets the moving flag. A
 * line or layer gets its history step at the beginning, and later changes are made without
 * history.
 */
import type { Ref } from '@/state';
import {
  AffineTransFormer,
  keepingInSight,
  transformedBack,
} from '../../domain/affine_transformation';
import { basePicture, currentPaintObjects } from '../../domain/edit_history';
import type { Movement } from '../../domain/fingers';
import { distance, type Point, plus, type Size } from '../../domain/geometry';
import { detectTargetObject } from '../../domain/hit_test';
import { moved } from '../../domain/layer_changes';
import { newLine } from '../../domain/new_objects';
import { isLayer, type Layer, type PaintObject, placeOf } from '../../domain/paint_object';
import { extendedTo } from '../../domain/stroke';
import type { Editor } from '../../state/editor';
import { frozenLine } from '../painting/render';
import type { Gesture, TouchActions } from './touches';

/** Applies taps and gestures on the canvas to the picture. Points are in screen coordinates. */
export class CanvasActions implements TouchActions {
  /**
   * Holds an id instead of the object, because each edit replaces the object with a changed copy.
   */
  #wheeled: { readonly mouse: Point; readonly id: PaintObject['id'] } | undefined;

  constructor(
    private readonly ref: Ref,
    private readonly editor: Editor,
    private readonly size: Size,
  ) {}

  tap(point: Point): void {
    // After a tap, the wheel looks for its target anew, even if the mouse is at the same point.
    this.#wheeled = undefined;
    const target = this.#targetAt(point);
    if (target && target.id !== this.#selected?.id) this.#edits.selectPaintObject(target);
    else this.#edits.deSelectPaintObject();
  }

  /**
   * Returns undefined if there is nothing to act on. Without a `firstFinger` the gesture comes
   * from a wheel, which can't draw.
   */
  start(focal: Point, firstFinger: Point | undefined): Gesture | undefined {
    if (this.#objects.length === 0) return undefined;
    if (this.ref.read(this.editor.editToolsProvider).canvasMode !== 'select')
      return firstFinger && this.#draw(firstFinger);
    const target = firstFinger ? this.#targetAt(focal) : this.#wheelTargetAt(focal);
    if (target === undefined) return undefined;
    const isMoving = this.ref.notifier(this.editor.isMovingProvider);
    // While this is set, the canvases are painted with a margin and may be moved instead of
    // repainted. Only `end` resets it, which brings the sharp repaint.
    isMoving.set(true);
    return {
      move: isLayer(target) ? this.#takeLayer(target) : (movement) => this.#moveView(movement),
      end: () => isMoving.set(false),
    };
  }

  #draw(start: Point): Gesture {
    const tools = this.ref.notifier(this.editor.editToolsProvider);
    tools.setMode('drawing');
    const { pen } = this.ref.read(this.editor.editToolsProvider);
    this.#edits.addPaintObject(newLine(this.#onCanvas(start), pen));
    return {
      move: (_, firstFinger) => {
        // Read again for each movement, since the line grows by being replaced. If it is no longer
        // selected, further points are dropped.
        const line = this.#selected;
        if (line?.kind !== 'line' || firstFinger === undefined) return;
        this.#edits.updatePaintObjectWithoutHistory(extendedTo(line, this.#onCanvas(firstFinger)));
      },
      end: () => {
        const line = this.#selected;
        // Replaces the line without a new step, so that one undo removes the whole stroke.
        if (line?.kind === 'line') this.#edits.updatePaintObjectWithoutHistory(frozenLine(line));
        // Keeps a mode that was chosen while the finger was still drawing.
        if (this.ref.read(this.editor.editToolsProvider).canvasMode === 'drawing')
          tools.setMode('drawStandBy');
      },
    };
  }

  #takeLayer(target: Layer): Gesture['move'] {
    this.#edits.startMovePaintObject(target);
    return (movement) => {
      // The layer may have been deleted meanwhile with another finger, or by an undo.
      const layer = this.#objects.find(({ id }) => id === target.id);
      if (isLayer(layer)) this.#edits.updatePaintObjectWithoutHistory(moved(layer, movement));
    };
  }

  /**
   * Movements are relative to the previous one, so they accumulate: factors of 1.5 and 4/3 give a
   * scale of 2. The view is separate from the history, so an undo doesn't affect it.
   */
  #moveView({ shift, factor }: Movement): void {
    const picture = basePicture(this.ref.read(this.editor.editImageUiStateProvider));
    if (picture === undefined) return;
    this.ref.notifier(this.editor.editViewProvider).update(({ scale, offset }) => {
      const view = { scale: scale * factor, offset: plus(offset, shift) };
      return keepingInSight(view, this.size, placeOf(picture));
    });
  }

  #targetAt(point: Point): PaintObject | undefined {
    return detectTargetObject(this.#objects, this.#onCanvas(point));
  }

  /** Until the mouse moves, its wheel keeps its target, which may have left that place. */
  #wheelTargetAt(mouse: Point): PaintObject | undefined {
    const last = this.#wheeled;
    const isThere = last !== undefined && distance(last.mouse, mouse) === 0;
    // Finds the object's current version. If it has been deleted, the point is tested again.
    const kept = isThere ? this.#objects.find(({ id }) => id === last.id) : undefined;
    const target = kept ?? this.#targetAt(mouse);
    this.#wheeled = target && { mouse, id: target.id };
    return target;
  }

  /**
   * Uses the view of this moment. On a canvas of 400 × 600 at scale 2 without an offset, the
   * screen's corner (0, 0) is the point (100, 150), because the view scales around the center.
   */
  #onCanvas(point: Point): Point {
    const view = AffineTransFormer.from(this.ref.read(this.editor.editViewProvider), this.size);
    return transformedBack(view, point);
  }

  get #edits() {
    return this.ref.notifier(this.editor.editImageUiStateProvider);
  }

  get #objects() {
    return currentPaintObjects(this.ref.read(this.editor.editImageUiStateProvider));
  }

  get #selected() {
    return this.ref.read(this.editor.editImageUiStateProvider).lastSelectedPaintObject;
  }
}
