interface Item {
  readonly index: number;
  readonly top: number;
  readonly height: number;
}

/** What stands at the top of a list, so that it can stay there while the window changes its size. */
export class TopItem {
  #index = 0;
  /** How much of it lies above the view. */
  #share = 0;
  #offset: number | undefined;

  /** Unless somebody has scrolled since the last change, the same item counts again. */
  hold(offset: number, itemAt: (offset: number) => Item | undefined): void {
    if (this.#offset !== undefined && Math.abs(offset - this.#offset) < 1) return;
    const item = offset > 0 ? itemAt(offset) : undefined;
    this.#offset = item && offset;
    if (item === undefined) return;
    this.#index = item.index;
    this.#share = (offset - item.top) / item.height;
  }

  /** Where the list is to be scrolled to now, if the item is still there. */
  offsetIn(itemOf: (index: number) => Item | undefined): number | undefined {
    const item = this.#offset === undefined ? undefined : itemOf(this.#index);
    this.#offset = item && Math.round(item.top + this.#share * item.height);
    return this.#offset;
  }
}
