/** Width through height of a picture that is not there yet. */
export const ratioBeforePicture = 3 / 4;

interface Grid {
  readonly columns: number;
  readonly gap: number;
  /** How high the tile at this index is around a picture of this ratio. */
  heightOf(index: number, ratio: number): number;
}

export interface Place {
  readonly index: number;
  readonly column: number;
  readonly top: number;
  readonly height: number;
  /** It waits for its picture or for one before it, and may still move. */
  readonly waits: boolean;
}

export function reachesInto(place: Place, top: number, bottom: number): boolean {
  return place.top + place.height > top && place.top < bottom;
}

/**
 * Gives each tile of a masonry its place, once and for all. The height of a tile is known only when
 * its picture is there; so that none moves that is already seen, tiles are placed in their order,
 * each under the shortest column, and a picture that comes too late fills the place kept for it.
 */
export class TilePlaces {
  readonly #ratios = new Map<string, number>();
  #keys: readonly string[] = [];
  /** Their tops never fall, so they can be searched. */
  #placed: Place[] = [];

  constructor(private readonly grid: Grid) {}

  /** All tiles are placed afresh, as after a turn of the screen. */
  clear(): void {
    this.#placed = [];
  }

  /** Tiles keep their places up to the first one that has come or gone. */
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

  /** The tiles before this one stop waiting for their pictures. */
  giveUpBefore(index: number): void {
    for (const key of this.#keys.slice(this.#placed.length, index)) {
      if (!this.#ratios.has(key)) this.#ratios.set(key, ratioBeforePicture);
    }
  }

  /** Places the tiles that can be. Those that end above `passed` wait no longer. */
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

  /** The tiles that reach into this stretch, in their order. */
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

  /** The first tile that reaches below this offset. */
  at(offset: number): Place | undefined {
    return this.#placed.find(({ top, height }) => top + height > offset);
  }

  /** Of the whole masonry. The tiles that wait count as the first of them. */
  get height(): number {
    const { columns, gap } = this.grid;
    const next = this.#placed.length;
    const rows = Math.ceil((this.#keys.length - next) / columns);
    const rest = rows === 0 ? 0 : rows * (this.grid.heightOf(next, ratioBeforePicture) + gap);
    return Math.max(0, Math.max(...this.#ends()) + rest - gap);
  }

  /** Puts a tile under the shortest column, which so gets longer. */
  #stack(ends: number[], index: number, ratio: number, waits: boolean): Place {
    const top = Math.min(...ends);
    const column = ends.indexOf(top);
    const height = Math.round(this.grid.heightOf(index, ratio));
    ends[column] = top + height + this.grid.gap;
    return { index, column, top, height, waits };
  }

  /** Where the next tile of each column would begin. */
  #ends(): number[] {
    const ends = new Array<number>(this.grid.columns).fill(0);
    for (const { column, top, height } of this.#lastOfColumns(this.#placed.length)) {
      ends[column] = top + height + this.grid.gap;
    }
    return ends;
  }

  /** The last tile of each column among the first `count`, in their order. */
  #lastOfColumns(count: number): readonly Place[] {
    const last: Place[] = [];
    for (let index = count - 1; index >= 0 && last.length < this.grid.columns; index--) {
      const place = this.#placed[index]!;
      if (!last.some(({ column }) => column === place.column)) last.unshift(place);
    }
    return last;
  }

  /** How many tiles begin above this offset. */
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
