/*
 * Holds the editor's state and turns each action into a new one with the pure functions of the
 * domain. Actions either push an undo step, amend the current one, or change only the selection.
 * The notifier also owns the bitmaps of pictures and cached lines: they stay open as long as any
 * step holds them, and are closed when a new picture replaces the history or the provider is
 * disposed.
 */
import { fetchPicture } from '@/shared/data/fetch_picture';
import { Notifier } from '@/state';
import {
  amended,
  currentPaintObjects,
  type EditImageUiState,
  historyFrom,
  type PaintObjects,
  pushed,
  redone,
  selecting,
  undone,
} from '../domain/edit_history';
import type { Size } from '../domain/geometry';
import { newBasePicture } from '../domain/new_objects';
import { reordered, swapped } from '../domain/object_order';
import type { PaintObject } from '../domain/paint_object';
import { refitted } from '../domain/refitted';

/** The objects on the canvas with their history, while the editor is open. */
export class EditImageUiStateNotifier extends Notifier<EditImageUiState> {
  /**
   * Belongs to the latest setup. Aborting doesn't stop the fetch, but marks its result as
   * outdated.
   */
  #load: AbortController | undefined;
  #canvas: Size | undefined;

  override build(): EditImageUiState {
    // A load that is still running must be aborted here, or its bitmap would arrive later and
    // never be closed.
    this.ref.onDispose(() => {
      this.#load?.abort();
      freeBitmaps(this.state);
    });
    return historyFrom([]);
  }

  /** Restarts with a picture. If it can't be loaded, nothing changes. */
  async setup(canvas: Size, url: string): Promise<void> {
    this.#canvas = canvas;
    // A slow load must not overwrite a later one, and the changes made since.
    this.#load?.abort();
    this.#load = new AbortController();
    // Kept for this call, as the field may hold the controller of a later one after the await.
    const { signal } = this.#load;
    this.state = { ...this.state, isLoading: true };
    try {
      const image = await createImageBitmap(await fetchPicture(url));
      // Nothing else knows this bitmap, so it is closed here.
      if (signal.aborted) return image.close();
      const before = this.state;
      // The field is read instead of the parameter, because refit may have changed the size during
      // the load.
      this.state = historyFrom([newBasePicture(image, this.#canvas)]);
      // Freed only after the state was replaced, so that the current state doesn't hold closed
      // bitmaps.
      freeBitmaps(before);
    } catch (error) {
      console.debug(`The picture to edit can't be loaded: ${error}`);
      // An outdated failure must not end the loading state of the setup that followed it.
      if (!signal.aborted) this.state = { ...this.state, isLoading: false };
    }
  }

  /** The canvas size has changed. */
  refit(canvas: Size): void {
    this.#canvas = canvas;
    this.state = refitted(this.state, canvas);
  }

  addPaintObject(object: PaintObject): void {
    // The new object goes to the end of the list, which is the front.
    this.state = selecting(pushed(this.state, [...this.#objects, object]), object);
  }

  deletePaintObject({ id }: PaintObject): void {
    const others = this.#objects.filter((object) => object.id !== id);
    this.state = selecting(pushed(this.state, others), undefined);
  }

  updatePaintObject(object: PaintObject): void {
    // The object is found by its id and keeps its place in the order. If no object has that id,
    // the list stays the same, but a step is still pushed.
    this.state = selecting(pushed(this.state, this.#objectsWith(object)), object);
  }

  /** Adds one undo step for a whole gesture. */
  startMovePaintObject(object: PaintObject): void {
    this.updatePaintObject(object);
  }

  /** For changes at each move of a finger, or at each keystroke. */
  updatePaintObjectWithoutHistory(object: PaintObject): void {
    this.state = selecting(amended(this.state, this.#objectsWith(object)), object);
  }

  selectPaintObject(object: PaintObject): void {
    this.state = selecting(this.state, object);
  }

  deSelectPaintObject(): void {
    this.state = selecting(this.state, undefined);
  }

  bringPaintObjectToFront({ id }: PaintObject): void {
    // Moves by one place, not all the way to the front.
    this.#arrange(swapped(this.#objects, id, 1));
  }

  sendPaintObjectToBack({ id }: PaintObject): void {
    this.#arrange(swapped(this.#objects, id, -1));
  }

  reorderPaintObjects(oldIndex: number, newIndex: number): void {
    this.#arrange(reordered(this.#objects, oldIndex, newIndex));
  }

  undo(): void {
    this.state = undone(this.state);
  }

  redo(): void {
    this.state = redone(this.state);
  }

  get #objects(): PaintObjects {
    return currentPaintObjects(this.state);
  }

  #objectsWith(changed: PaintObject): PaintObjects {
    return this.#objects.map((object) => (object.id === changed.id ? changed : object));
  }

  #arrange(objects: PaintObjects | undefined): void {
    // Undefined stands for a move that changes nothing, and adds no step that undo would seem to
    // ignore.
    if (objects !== undefined) this.state = pushed(this.state, objects);
  }
}

/** The bitmaps of bubbles belong to `BubbleShapes`. */
function freeBitmaps({ paintObjectsTimeSeries }: EditImageUiState): void {
  // An unchanged object is the same instance in many steps, undone ones included; the set closes
  // its bitmap once.
  for (const object of new Set(paintObjectsTimeSeries.flat())) {
    if (object.kind === 'image' || object.kind === 'cachedLine') object.image.close();
  }
}
