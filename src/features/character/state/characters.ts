import { Notifier, notifierProvider } from '@/state';
import { characterRepositoryProvider } from '../data/character_repository';
import type { Character } from '../domain/character';
import { type CharacterListResponse, emptyCharacterList } from '../domain/character_list_response';

interface OwnCharacters extends CharacterListResponse {
  /** Only a list that is loaded and empty means that there are none. */
  readonly phase: 'loading' | 'loaded' | 'failed';
}

export class CharactersStateNotifier extends Notifier<OwnCharacters> {
  override build(): OwnCharacters {
    void this.load();
    return { ...emptyCharacterList, phase: 'loading' };
  }

  /** Never fails: a list that is there stays, and otherwise the state tells of the failure. */
  async load(): Promise<void> {
    await this.refreshCharacterList().catch(() => {
      if (this.state.phase === 'loading') this.state = { ...this.state, phase: 'failed' };
    });
  }

  async refreshCharacterList(): Promise<void> {
    const result = await this.#repository.getCharacterList();
    if (!result.ok) throw result.error;
    this.state = { ...result.value, phase: 'loaded' };
  }

  /** Shows another order at once; the service is told of it elsewhere. */
  setCharacters(characters: readonly Character[]): void {
    this.state = { ...this.state, characters };
  }

  /** Shows another name at once; the service is told of it elsewhere. */
  changeCharacterName(characterId: number, avatarName: string): void {
    const renamed = this.state.characters.find((entry) => entry.characterId === characterId);
    if (renamed === undefined) return;
    this.setCharacters(
      this.state.characters.map((entry) => (entry === renamed ? { ...entry, avatarName } : entry)),
    );
  }

  async changeCharacterCoverImage(characterId: number, coverImage: string): Promise<void> {
    const result = await this.#repository.changeCharacterCoverImage(characterId, coverImage);
    if (!result.ok) throw result.error;
  }

  /** Leaves the list as it is: whoever deletes refreshes it. */
  async deleteCharacter(characterId: number): Promise<void> {
    const result = await this.#repository.deleteCharacter(characterId);
    if (!result.ok) throw result.error;
  }

  /** Fails when the character can't be fetched; nothing is kept of it. */
  async getCharacterDetail(characterId: number): Promise<void> {
    const result = await this.#repository.getCharacterDetail(characterId);
    if (!result.ok) throw result.error;
  }

  get #repository() {
    return this.ref.read(characterRepositoryProvider);
  }
}

/** The signed-in person's characters: none until the service has answered. */
export const charactersProvider = notifierProvider(() => new CharactersStateNotifier(), {
  name: 'charactersProvider',
});
