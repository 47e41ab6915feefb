import type { Character } from '@/features/character/domain/character';
import {
  characterTypes,
  type SelectedCharacterInfo,
} from '@/features/gen_common/domain/selected_character_info';

export type RandomCharacter = 'randomGirl' | 'randomBoy';

/** The kinds of random characters for a theme of this category. */
export function randomCharacters(
  category: string,
): readonly [RandomCharacter, ...RandomCharacter[]] {
  if (category === 'Female') return ['randomGirl'];
  return category === 'Male' ? ['randomBoy'] : ['randomGirl', 'randomBoy'];
}

/** The character that is selected initially. */
export function firstChoice(
  [first]: readonly Character[],
  category: string,
): SelectedCharacterInfo {
  if (first) return { characterType: characterTypes.own, characterId: first.characterId };
  return { characterType: characterTypes[randomCharacters(category)[0]] };
}
