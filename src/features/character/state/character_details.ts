import { family, Notifier, notifierProvider } from '@/state';
import { characterRepositoryProvider } from '../data/character_repository';
import { type CharacterDetail, emptyCharacterDetail, isLoaded } from '../domain/character_detail';

export class CharacterDetailsStateNotifier extends Notifier<CharacterDetail> {
  constructor(private readonly characterId: number) {
    super();
  }

  override build(): CharacterDetail {
    void this.refreshCharacterDetails();
    return emptyCharacterDetail;
  }

  /** Never fails: what was shown before stays. */
  async refreshCharacterDetails(): Promise<void> {
    const repository = this.ref.read(characterRepositoryProvider);
    const result = await repository.getCharacterDetail(this.characterId);
    if (result.ok) this.state = result.value;
  }

  /** Takes over what the service has just confirmed, so that it holds even if the refresh fails. */
  setSaved(saved: Partial<CharacterDetail>): void {
    if (isLoaded(this.state)) this.state = { ...this.state, ...saved };
  }
}

/** One character by its id; an empty one until the service has answered. */
export const characterDetailsProvider = family((characterId: number) =>
  notifierProvider(() => new CharacterDetailsStateNotifier(characterId), {
    name: 'characterDetailsProvider',
  }),
);
