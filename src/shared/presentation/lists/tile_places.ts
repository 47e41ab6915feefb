/** Width through height of a picture that is not there yet. */
export const ratioBeforePicture = 3 / 4;

/** How long a picture that is there waits for those above it. */
const patience = 600;

interface Tile {
  readonly key: string;
  readonly index: number;
  readonly lane: () => number;
  /** The ratio at which the tile is as high as the place that was kept for it. */
  readonly keptRatio: number;
  readonly show: (ratio: number) => void;
  /** The picture's own ratio, once it is there. */
  ratio?: number;
  lostPatience?: ReturnType<typeof setTimeout>;
}

/**
 * Gives each tile of a masonry its place, once and for all. The height of a tile is known only when
 * its picture is there; so that none moves that is already seen, the tiles of a column are shown from
 * top to bottom, and a picture that comes too late fills the place that was kept for it.
 */
export class TilePlaces {
  readonly #ratios = new Map<string, number>();
  readonly #pictures = new Map<string, number>();
  readonly #waiting = new Set<Tile>();
  readonly #shown = new Set<Tile>();

  ratioOf(key: string): number | undefined {
    return this.#ratios.get(key);
  }

  /** Whether a tile that is already seen stands below this one. */
  wouldMoveOthers({ index, lane }: Pick<Tile, 'index' | 'lane'>): boolean {
    const column = lane();
    return [...this.#shown].some((other) => other.index > index && other.lane() === column);
  }

  /** A tile comes into the page. Gives what to call when it leaves. */
  add(tile: Tile): () => void {
    const isPlaced = this.#ratios.has(tile.key);
    (isPlaced ? this.#shown : this.#waiting).add(tile);
    const picture = this.#pictures.get(tile.key);
    if (picture !== undefined) this.pictureIsThere(tile, picture);
    return () => {
      clearTimeout(tile.lostPatience);
      this.#shown.delete(tile);
      if (this.#waiting.delete(tile)) this.#showReady(tile.lane());
    };
  }

  /** Its picture is there, or never comes: then the ratio is the one it was given. */
  pictureIsThere(tile: Tile, ratio: number): void {
    this.#pictures.set(tile.key, ratio);
    if (!this.#waiting.has(tile)) return;
    tile.ratio = ratio;
    tile.lostPatience = setTimeout(() => this.#show(tile), patience);
    this.#showReady(tile.lane());
  }

  #showReady(lane: number): void {
    const column = [...this.#waiting]
      .filter((tile) => tile.lane() === lane)
      .sort((a, b) => a.index - b.index);
    for (const tile of column) {
      if (tile.ratio === undefined) return;
      this.#show(tile);
    }
  }

  #show(tile: Tile): void {
    clearTimeout(tile.lostPatience);
    const ratio = this.wouldMoveOthers(tile) ? tile.keptRatio : tile.ratio!;
    this.#waiting.delete(tile);
    this.#shown.add(tile);
    this.#ratios.set(tile.key, ratio);
    tile.show(ratio);
  }
}
