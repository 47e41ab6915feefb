import type { Character } from '@/features/character/domain/character';
import { hasCharacter } from '@/features/character_select/domain/others_characters';

interface Options {
  /** The user's own characters. */
  readonly characters: readonly Character[];
  readonly isCharacterEnough: boolean;
  readonly selectedCharacters: readonly Character[];
  readonly twoShotWithOtherCharacter: boolean;
}

/** Somebody else's character requires one of the user's own in the same picture. */
export function shouldDisableGenerateButton(options: Options): boolean {
  const { characters, isCharacterEnough, selectedCharacters, twoShotWithOtherCharacter } = options;
  if (!twoShotWithOtherCharacter) return !isCharacterEnough;
  return !selectedCharacters.some((character) => hasCharacter(characters, character));
}
