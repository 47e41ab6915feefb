import type { Identifiable } from '@/shared/model/paged_async_value';
import type { Place } from './tile_places';

export interface Tile<T> extends Place {
  readonly item: T;
}

export interface SlottedTile<T> extends Tile<T> {
  /** Names the elements that show it. They pass from one item to another. */
  readonly slot: number;
}

/**
 * Gives each wanted tile its slot. One that comes takes over the elements of one that has gone, where
 * they stand in the document: the browser fills those in half the time that it takes to make or move
 * them. A slot that nobody takes stays as a spare, if it may.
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

/** Without the spares, and in the order in which a keyboard and a screen reader go through them. */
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
