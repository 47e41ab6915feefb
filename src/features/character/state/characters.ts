import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { FreshReads } from '@/shared/model/fresh_reads';
import { makeOnce, whenMade } from '@/shared/network/make_once';
import { Notifier, notifierProvider, type Ref } from '@/state';
import { characterRepositoryProvider } from '../data/character_repository';
import type { Character } from '../domain/character';
import { type CharacterListResponse, emptyCharacterList } from '../domain/character_list_response';
import { type Swap, swapped } from '../domain/character_order';

interface OwnCharacters extends CharacterListResponse {
  /** An empty list means "no characters" only in the phase `loaded`. */
  readonly phase: 'loading' | 'loaded' | 'failed';
}

class CharactersStateNotifier extends Notifier<OwnCharacters> {
  /** Optimistic swaps: shown in the list, not yet confirmed by the service. */
  readonly #unconfirmed: Swap[] = [];
  /** The latest batch of swaps being sent. */
  #sending: Promise<Result<void>> = Promise.resolve(success(undefined));
  readonly #reads = new FreshReads();

  override build(): OwnCharacters {
    void this.load();
    return { ...emptyCharacterList, phase: 'loading' };
  }

  /** Never fails: a loaded list stays, and otherwise `phase` reports the failure. */
  async load(): Promise<void> {
    await this.refreshCharacterList().catch(() => {
      if (this.state.phase === 'loading') this.state = { ...this.state, phase: 'failed' };
    });
  }

  async refreshCharacterList(): Promise<void> {
    const list = await this.#reads.read(async () => {
      // Halfway through the swaps of a move, the service has another order.
      if (this.#unconfirmed.length > 0) await this.#sending;
      return this.#repository.getCharacterList();
    });
    this.state = { ...valueOrThrow(list), phase: 'loaded' };
  }

  /**
   * Optimistic: shows the new order at once, and sends its swaps one by one, after those of earlier
   * moves. A failed swap is rolled back together with all that were to follow.
   */
  async changeOrder(swaps: readonly Swap[]): Promise<void> {
    if (swaps.length === 0) return;
    this.setCharacters(swaps.reduce(swapped, this.state.characters));
    const isIdle = this.#unconfirmed.length === 0;
    this.#unconfirmed.push(...swaps);
    if (isIdle) this.#sending = this.#sendSwaps();
    valueOrThrow(await this.#sending);
  }

  setCharacters(characters: readonly Character[]): void {
    this.#reads.outdate();
    this.state = { ...this.state, characters };
  }

  /** Changes the name in the list only; the caller saves it. */
  changeCharacterName(characterId: number, avatarName: string): void {
    const renamed = this.state.characters.find((entry) => entry.characterId === characterId);
    if (renamed === undefined) return;
    this.setCharacters(
      this.state.characters.map((entry) => (entry === renamed ? { ...entry, avatarName } : entry)),
    );
  }

  async deleteCharacter(characterId: number): Promise<void> {
    valueOrThrow(await this.#repository.deleteCharacter(characterId));
    const { characters } = this.state;
    this.setCharacters(characters.filter((entry) => entry.characterId !== characterId));
    void this.load();
  }

  async #sendSwaps(): Promise<Result<void>> {
    for (let [swap] = this.#unconfirmed; swap !== undefined; [swap] = this.#unconfirmed) {
      const result = await this.#sendSwap(swap);
      if (!result.ok) {
        this.setCharacters(this.#unconfirmed.splice(0).reduceRight(swapped, this.state.characters));
        whenMade(result, () => void this.load());
        return result;
      }
      this.#unconfirmed.shift();
    }
    return success(undefined);
  }

  /** Sent twice, a swap would undo itself. */
  #sendSwap([ahead, behind]: Swap): Promise<Result<void>> {
    return makeOnce<void>(this.ref, {
      key: `character ${behind} before ${ahead}`,
      send: () => this.#repository.changeCharacterOrder(ahead, behind),
      find: async () => {
        const { characters } = valueOrThrow(await this.#repository.getCharacterList());
        const order = characters.map(({ characterId }) => characterId);
        return order.indexOf(behind) < order.indexOf(ahead) ? success(undefined) : undefined;
      },
    });
  }

  get #repository() {
    return this.ref.read(characterRepositoryProvider);
  }
}

/** The signed-in person's characters: none until the list is loaded. */
export const charactersProvider = notifierProvider(() => new CharactersStateNotifier(), {
  name: 'charactersProvider',
});

/** The signed-in person's characters, fetched if they aren't loaded yet. The screen watches them. */
export async function loadedCharacters(ref: Ref): Promise<CharacterListResponse> {
  if (ref.read(charactersProvider).phase !== 'loaded') {
    await ref.notifier(charactersProvider).refreshCharacterList();
  }
  return ref.read(charactersProvider);
}
