import type { Identifiable } from '@/shared/model/paged_async_value';
import type { Place } from './tile_places';

export interface Tile<T> extends Place {
  readonly item: T;
}

export interface SlottedTile<T> extends Tile<T> {
  /** Identifies the DOM elements that render it, which are reused for other items. */
  readonly slot: number;
}

/**
 * Assigns each wanted tile a slot. A new tile reuses the elements of one that has gone, without
 * moving them in the document: that takes the browser half as long as creating or moving elements.
 * An unused slot is kept as a spare if `mayStay` allows it.
 */
export function fillSlots<T extends Identifiable>(
  drawn: readonly SlottedTile<T>[],
  wanted: readonly Tile<T>[],
  mayStay: (spare: Tile<T>) => boolean,
): readonly SlottedTile<T>[] {
  const unplaced = new Map(wanted.map((tile) => [tile.item.contentId, tile]));
  const staying = drawn.map(({ item }) => {
    const tile = unplaced.get(item.contentId);
    unplaced.delete(item.contentId);
    return tile;
  });
  const coming = [...unplaced.values()];
  const filled = drawn.flatMap((before, at) => {
    const tile = staying[at] ?? coming.shift();
    if (tile === undefined) return mayStay(before) ? before : [];
    return isSame(tile, before) ? before : { ...tile, slot: before.slot };
  });
  const firstFree = Math.max(-1, ...drawn.map(({ slot }) => slot)) + 1;
  return [...filled, ...coming.map((tile, count) => ({ ...tile, slot: firstFree + count }))];
}

/** Drops the spares, and restores the order that keyboards and screen readers follow. */
export function inReadingOrder<T>(
  drawn: readonly SlottedTile<T>[],
  wanted: readonly Tile<T>[],
): readonly SlottedTile<T>[] {
  return wanted.map(({ item }) => drawn.find((tile) => tile.item === item)!);
}

function isSame<T>(a: Tile<T>, b: Tile<T>): boolean {
  return (['item', 'index', 'column', 'top', 'height', 'waits'] as const).every(
    (field) => a[field] === b[field],
  );
}
