import { Notifier, notifierProvider } from '@/state';

/** The service's codes for whom a picture shows. The random ones are chosen by the service. */
export const characterTypes = { own: 1, none: 0, randomGirl: -1, randomBoy: -2 } as const;

export interface SelectedCharacterInfo {
  readonly characterType: number;
  readonly characterId?: number;
}

class SelectedCharacterNotifier extends Notifier<SelectedCharacterInfo> {
  override build(): SelectedCharacterInfo {
    return { characterType: characterTypes.own };
  }
  setOriginalCharacter(characterId: number): void {
    this.state = { characterType: characterTypes.own, characterId };
  }
  setNoCharacter(): void {
    this.state = { characterType: characterTypes.none };
  }
}

/** The character of the next picture. */
export const selectedCharacterProvider = notifierProvider(() => new SelectedCharacterNotifier(), {
  name: 'selectedCharacterProvider',
  keepAlive: true,
});
