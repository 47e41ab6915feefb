/*
 * Holds the character choice for the next picture. Each setter replaces the whole state, so an id
 * from an earlier choice can't linger.
 */
import { Notifier, notifierProvider } from '@/state';
import { characterTypes, type SelectedCharacterInfo } from '../domain/selected_character_info';

class SelectedCharacterNotifier extends Notifier<SelectedCharacterInfo> {
  override build(): SelectedCharacterInfo {
    // Type `own` without an id: no particular character is chosen yet.
    return { characterType: characterTypes.own };
  }
  setOriginalCharacter(characterId: number): void {
    this.state = { characterType: characterTypes.own, characterId };
  }
  setNoCharacter(): void {
    this.state = { characterType: characterTypes.none };
  }
}

/** The character for the next picture. */
export const selectedCharacterProvider = notifierProvider(() => new SelectedCharacterNotifier(), {
  name: 'selectedCharacterProvider',
  keepAlive: true,
});
