import type { Identifiable } from '@/shared/model/paged_async_value';
import { preloadPicture } from '@/shared/services/global_cache_manager';
import { type Place, ratioBeforePicture, reachesInto, TilePlaces } from './tile_places';
import { fillSlots, inReadingOrder, type SlottedTile } from './tile_slots';
import { TopItem } from './top_item';

export interface TileSize {
  readonly width: number;
  /** The factor for lengths that scale with the screen: the value of `--s`. */
  readonly scale: number;
}

/** What a masonry must know about a tile before it is rendered. */
export interface TileShape<T> {
  /**
   * The URLs of its pictures. The first one is never cropped, so it determines the tile's height.
   */
  picturesOf(item: T): readonly [string, ...string[]];
  /** The approximate height of its texts and buttons. The picture absorbs any error. */
  heightBesidePicture?(item: T, size: TileSize): number;
}

/** The visible part of the masonry, relative to its top. */
export interface Sight {
  readonly top: number;
  readonly height: number;
  readonly isScrolling: boolean;
}

export interface Drawing<T> {
  readonly tiles: readonly SlottedTile<T>[];
  readonly height: number;
}

export const columns = 2;
export const gap = 8;
/**
 * In pixels: how far beyond the view tiles are rendered, as the browser scrolls ahead of the
 * script.
 */
export const overscan = 400;
/** The number of further tiles whose pictures are loaded, so that a fling finds them there. */
const lead = 10;
/** In milliseconds: how long a visible picture waits for those before it. */
const longestWait = 600;

/** Decides which tiles of a masonry are rendered, and where. It uses neither React nor the DOM. */
export class Masonry<T extends Identifiable> {
  #items: readonly T[] = [];
  #size: TileSize = { width: 0, scale: 1 };
  #sight: Sight = { top: 0, height: 0, isScrolling: false };
  #drawing: Drawing<T> = { tiles: [], height: 0 };
  /** The items whose pictures were requested last. */
  #near = new Set<string>();
  readonly #topItem = new TopItem();
  #waiting: ReturnType<typeof setTimeout> | undefined;
  readonly #places = new TilePlaces({
    columns,
    gap,
    heightOf: (index, ratio) =>
      this.#size.width / ratio +
      (this.shape.heightBesidePicture?.(this.#items[index]!, this.#size) ?? 0),
  });

  constructor(
    private readonly shape: TileShape<T>,
    private readonly draw: (drawing: Drawing<T>) => void,
  ) {}

  setItems(items: readonly T[]): void {
    this.#items = items;
    this.#places.setKeys(items.map(({ contentId }) => contentId));
    this.#update();
  }

  /**
   * Returns the top of the view. After a resize, that is where the tile at the top has moved to.
   */
  setView(sight: Sight, size = this.#size): number {
    const isResized = size.width !== this.#size.width || size.scale !== this.#size.scale;
    const top = isResized ? this.#resize(size) : undefined;
    this.#sight = top === undefined ? sight : { ...sight, top };
    this.#update();
    return this.#sight.top;
  }

  #resize(size: TileSize): number | undefined {
    this.#topItem.hold(this.#sight.top, (offset) => this.#places.at(offset));
    this.#size = size;
    this.#places.clear();
    this.#places.advance(0);
    return this.#topItem.offsetIn((index) => this.#places.of(index));
  }

  #update(): void {
    if (this.#size.width === 0) return;
    const { top, height, isScrolling } = this.#sight;
    this.#places.advance(top);
    // The first row is always rendered, so that the keyboard can reach it from far below.
    const [from, to] = [top - overscan, Math.max(1, top + height + overscan)];
    const places = this.#places.between(from, to);
    this.#loadPictures(places, top + height > 0 ? lead : 0);
    this.#watchPatience(places);

    const wanted = places.map((place) => ({ ...place, item: this.#items[place.index]! }));
    const before = this.#drawing.tiles;
    // A spare whose item has moved or gone may be in the place of another tile.
    const filled = fillSlots(before, wanted, (spare) => !reachesInto(spare, from, to));
    const tiles = isScrolling ? filled : inReadingOrder(filled, wanted);
    const isSame = tiles.length === before.length && tiles.every((tile, at) => tile === before[at]);
    const total = this.#heightToDraw(to);
    if (isSame && total === this.#drawing.height) return;
    this.#drawing = { tiles, height: total };
    this.draw(this.#drawing);
  }

  /**
   * Each picture changes the total height slightly. A fling far from the end skips those layouts.
   */
  #heightToDraw(reached: number): number {
    const [drawn, exact] = [this.#drawing.height, this.#places.height];
    const isFar = Math.min(drawn, exact) > reached && Math.abs(exact - drawn) < overscan;
    return this.#sight.isScrolling && isFar ? drawn : exact;
  }

  #loadPictures(places: readonly Place[], beyond: number): void {
    const first = places[0]?.index ?? 0;
    const end = (places.at(-1)?.index ?? -1) + 1;
    const near = new Set<string>();
    const load = (items: readonly T[], priority: RequestPriority) => {
      for (const item of items) {
        near.add(item.contentId);
        if (!this.#near.has(item.contentId)) void this.#load(item, priority);
      }
    };
    load(this.#items.slice(first, end), 'auto');
    load(this.#items.slice(end, end + beyond), 'low');
    load(this.#items.slice(Math.max(0, first - beyond), first).reverse(), 'low');
    this.#near = near;
  }

  async #load(item: T, priority: RequestPriority): Promise<void> {
    const [ratio] = this.shape.picturesOf(item).map((url) => preloadPicture(url, priority));
    this.#places.setRatio(item.contentId, (await ratio) ?? ratioBeforePicture);
    this.#update();
  }

  #watchPatience(places: readonly Place[]): void {
    const { top, height } = this.#sight;
    const heldUp = places.findLast(
      (place) => place.waits && place.top < top + height && this.#places.hasRatio(place.index),
    );
    if (heldUp === undefined) {
      clearTimeout(this.#waiting);
      this.#waiting = undefined;
      return;
    }
    this.#waiting ??= setTimeout(() => {
      this.#waiting = undefined;
      this.#places.giveUpBefore(heldUp.index);
      this.#update();
    }, longestWait);
  }
}
