import type { Character } from '@/features/character/domain/character';
import {
  type CharacterListResponse,
  emptyCharacterList,
} from '@/features/character/domain/character_list_response';

/** The characters that belong to other users; none until the user's own are loaded. */
export function othersCharacters(
  selected: readonly (Character | undefined)[] | undefined,
  own: CharacterListResponse,
): readonly Character[] {
  if (selected === undefined || own === emptyCharacterList) return [];
  return selected
    .filter((character) => character !== undefined)
    .filter((character) => !hasCharacter(own.characters, character));
}

/** Compares ids, as a refetched character is another object. */
export function hasCharacter(
  characters: readonly (Character | undefined)[],
  { characterId }: Character,
): boolean {
  return characters.some((character) => character?.characterId === characterId);
}
