/** The aspect ratio of a picture that is not loaded yet. */
export const ratioBeforePicture = 3 / 4;

interface Grid {
  readonly columns: number;
  readonly gap: number;
  /** The height of the tile at this index, given its picture's aspect ratio. */
  heightOf(index: number, ratio: number): number;
}

export interface Place {
  readonly index: number;
  readonly column: number;
  readonly top: number;
  readonly height: number;
  /** Whether it waits for its picture, or for an earlier one, and may still move. */
  readonly waits: boolean;
}

export function reachesInto(place: Place, top: number, bottom: number): boolean {
  return place.top + place.height > top && place.top < bottom;
}

/**
 * Assigns each tile of a masonry a permanent place. A tile's height is known only once its picture
 * has loaded. So that no visible tile ever moves, tiles are placed in order, each in the shortest
 * column, and a picture that loads too late is fitted into the place that its tile has got.
 */
export class TilePlaces {
  readonly #ratios = new Map<string, number>();
  #keys: readonly string[] = [];
  /** Sorted by their tops, so a binary search works. */
  #placed: Place[] = [];

  constructor(private readonly grid: Grid) {}

  /** Places all tiles again, for instance after the device was turned. */
  clear(): void {
    this.#placed = [];
  }

  /** Tiles keep their places up to the first one that was added or removed. */
  setKeys(keys: readonly string[]): void {
    const changed = this.#placed.findIndex(({ index }) => keys[index] !== this.#keys[index]);
    if (changed >= 0) this.#placed.length = changed;
    this.#keys = keys;
  }

  setRatio(key: string, ratio: number): void {
    this.#ratios.set(key, ratio);
  }

  hasRatio(index: number): boolean {
    return this.#ratios.has(this.#keys[index]!);
  }

  /** Stops waiting for the pictures before this one. */
  giveUpBefore(index: number): void {
    for (const key of this.#keys.slice(this.#placed.length, index)) {
      if (!this.#ratios.has(key)) this.#ratios.set(key, ratioBeforePicture);
    }
  }

  /** Places all tiles that can be placed. Those that end above `passed` no longer wait. */
  advance(passed: number): void {
    const ends = this.#ends();
    for (let index = this.#placed.length; index < this.#keys.length; index++) {
      const key = this.#keys[index]!;
      const ratio = this.#ratios.get(key);
      const place = this.#stack(ends, index, ratio ?? ratioBeforePicture, false);
      if (ratio === undefined && place.top + place.height > passed) return;
      this.#ratios.set(key, ratio ?? ratioBeforePicture);
      this.#placed.push(place);
    }
  }

  /** The tiles that overlap this range, in order. */
  between(top: number, bottom: number): readonly Place[] {
    const [first] = this.#lastOfColumns(this.#countAbove(top));
    const places = this.#placed.slice(first?.index, this.#countAbove(bottom));
    const ends = this.#ends();
    for (let index = this.#placed.length; index < this.#keys.length; index++) {
      if (Math.min(...ends) >= bottom) break;
      places.push(this.#stack(ends, index, ratioBeforePicture, true));
    }
    return places.filter((place) => reachesInto(place, top, bottom));
  }

  of(index: number): Place | undefined {
    return this.#placed[index];
  }

  /** The first tile that ends below this offset. */
  at(offset: number): Place | undefined {
    return this.#placed.find(({ top, height }) => top + height > offset);
  }

  /** Of the whole masonry. Waiting tiles are estimated by the first of them. */
  get height(): number {
    const { columns, gap } = this.grid;
    const next = this.#placed.length;
    const rows = Math.ceil((this.#keys.length - next) / columns);
    const rest = rows === 0 ? 0 : rows * (this.grid.heightOf(next, ratioBeforePicture) + gap);
    return Math.max(0, Math.max(...this.#ends()) + rest - gap);
  }

  /** Adds a tile to the shortest column. */
  #stack(ends: number[], index: number, ratio: number, waits: boolean): Place {
    const top = Math.min(...ends);
    const column = ends.indexOf(top);
    const height = Math.round(this.grid.heightOf(index, ratio));
    ends[column] = top + height + this.grid.gap;
    return { index, column, top, height, waits };
  }

  /** Where the next tile of each column would start. */
  #ends(): number[] {
    const ends = new Array<number>(this.grid.columns).fill(0);
    for (const { column, top, height } of this.#lastOfColumns(this.#placed.length)) {
      ends[column] = top + height + this.grid.gap;
    }
    return ends;
  }

  /** The last tile of each column among the first `count`, in order. */
  #lastOfColumns(count: number): readonly Place[] {
    const last: Place[] = [];
    for (let index = count - 1; index >= 0 && last.length < this.grid.columns; index--) {
      const place = this.#placed[index]!;
      if (!last.some(({ column }) => column === place.column)) last.unshift(place);
    }
    return last;
  }

  /** The number of tiles that start above this offset. */
  #countAbove(offset: number): number {
    let [low, high] = [0, this.#placed.length];
    while (low < high) {
      const middle = (low + high) >> 1;
      if (this.#placed[middle]!.top < offset) low = middle + 1;
      else high = middle;
    }
    return low;
  }
}
