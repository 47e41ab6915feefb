import type { Character } from '@/features/character/domain/character';

/** The selected characters that belong to other users. */
export function othersCharacters(
  selected: readonly (Character | undefined)[] | undefined,
  own: readonly Character[],
): readonly Character[] {
  return (selected ?? [])
    .filter((character) => character !== undefined)
    .filter((character) => !hasCharacter(own, character));
}

/** Compares ids, as a refetched character is another object. */
export function hasCharacter(
  characters: readonly (Character | undefined)[],
  { characterId }: Character,
): boolean {
  return characters.some((character) => character?.characterId === characterId);
}
