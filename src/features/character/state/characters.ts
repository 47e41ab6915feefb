import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { Notifier, notifierProvider } from '@/state';
import { characterRepositoryProvider } from '../data/character_repository';
import type { Character } from '../domain/character';
import { type CharacterListResponse, emptyCharacterList } from '../domain/character_list_response';
import { type Swap, swapped } from '../domain/character_order';

interface OwnCharacters extends CharacterListResponse {
  /** Only a list that is loaded and empty means that there are none. */
  readonly phase: 'loading' | 'loaded' | 'failed';
}

class CharactersStateNotifier extends Notifier<OwnCharacters> {
  /** Swaps that the list shows already, and that the service has not confirmed yet. */
  readonly #unconfirmed: Swap[] = [];
  /** The latest run of sending them. */
  #sending: Promise<Result<void>> = Promise.resolve(success(undefined));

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
    const repository = this.#repository;
    const sending = this.#sending;
    if (this.#unconfirmed.length > 0) await sending;
    const result = await repository.getCharacterList();
    // An answer that a move has overtaken holds an order from somewhere in between.
    if (this.#sending !== sending) return this.refreshCharacterList();
    this.state = { ...valueOrThrow(result), phase: 'loaded' };
  }

  /**
   * Shows the new order at once, and sends its swaps one by one, behind those of earlier moves. A
   * swap that fails takes back itself and all that were to follow.
   */
  async changeOrder(swaps: readonly Swap[]): Promise<void> {
    if (swaps.length === 0) return;
    this.setCharacters(swaps.reduce(swapped, this.state.characters));
    const isIdle = this.#unconfirmed.length === 0;
    this.#unconfirmed.push(...swaps);
    if (isIdle) this.#sending = this.#sendSwaps();
    const result = await this.#sending;
    if (result.ok) return;
    // Only its answer may have been lost.
    void this.load();
    throw result.error;
  }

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
    valueOrThrow(await this.#repository.changeCharacterCoverImage(characterId, coverImage));
  }

  /** Leaves the list as it is: whoever deletes refreshes it. */
  async deleteCharacter(characterId: number): Promise<void> {
    valueOrThrow(await this.#repository.deleteCharacter(characterId));
  }

  /** Fails when the character can't be fetched; nothing is kept of it. */
  async getCharacterDetail(characterId: number): Promise<void> {
    valueOrThrow(await this.#repository.getCharacterDetail(characterId));
  }

  async #sendSwaps(): Promise<Result<void>> {
    const repository = this.#repository;
    for (let [swap] = this.#unconfirmed; swap !== undefined; [swap] = this.#unconfirmed) {
      const result = await repository.changeCharacterOrder(...swap);
      if (!result.ok) {
        this.setCharacters(this.#unconfirmed.splice(0).reduceRight(swapped, this.state.characters));
        return result;
      }
      this.#unconfirmed.shift();
    }
    return success(undefined);
  }

  get #repository() {
    return this.ref.read(characterRepositoryProvider);
  }
}

/** The signed-in person's characters: none until the service has answered. */
export const charactersProvider = notifierProvider(() => new CharactersStateNotifier(), {
  name: 'charactersProvider',
});
