interface Item {
  readonly index: number;
  readonly top: number;
  readonly height: number;
}

/** Remembers the item at the top of a list, to keep it there while the window is resized. */
export class TopItem {
  #index = 0;
  /** The part of it that is above the view, from 0 to 1. */
  #share = 0;
  #offset: number | undefined;

  /** Keeps the same item over several resizes, until the user scrolls. */
  hold(offset: number, itemAt: (offset: number) => Item | undefined): void {
    if (this.#offset !== undefined && Math.abs(offset - this.#offset) < 1) return;
    const item = offset > 0 ? itemAt(offset) : undefined;
    this.#offset = item && offset;
    if (item === undefined) return;
    this.#index = item.index;
    this.#share = (offset - item.top) / item.height;
  }

  /** The offset to scroll to now; undefined if the item is gone. */
  offsetIn(itemOf: (index: number) => Item | undefined): number | undefined {
    const item = this.#offset === undefined ? undefined : itemOf(this.#index);
    this.#offset = item && Math.round(item.top + this.#share * item.height);
    return this.#offset;
  }
}
