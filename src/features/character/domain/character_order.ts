import type { Character } from './character';

/**
 * The ids of two characters that change places, the one ahead first: the only reordering that the
 * service offers.
 */
export type Swap = readonly [number, number];

/** The swaps that move a character from one place to another: one with each neighbour it passes. */
export function swapsOfMove(characters: readonly Character[], from: number, to: number): Swap[] {
  const ids = characters.map(({ characterId }) => characterId);
  const moved = ids[from];
  if (moved === undefined) return [];
  if (from < to) return ids.slice(from + 1, to + 1).map((passed) => [moved, passed]);
  return ids
    .slice(to, from)
    .toReversed()
    .map((passed) => [passed, moved]);
}

export function swapped(characters: readonly Character[], swap: Swap): readonly Character[] {
  const [first, second] = swap.map((id) => characters.find((entry) => entry.characterId === id));
  if (first === undefined || second === undefined) return characters;
  return characters.map((entry) => {
    if (entry !== first && entry !== second) return entry;
    return { ...(entry === first ? second : first), order: entry.order, isMain: entry.isMain };
  });
}
