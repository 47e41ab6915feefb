import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { orReadAgain } from '@/shared/network/or_read_again';
import { family, Notifier, notifierProvider } from '@/state';
import { characterRepositoryProvider } from '../data/character_repository';
import { characterSettingRepositoryProvider } from '../data/character_setting_repository';
import {
  type CharacterDetail,
  emptyCharacterDetail,
  failedCharacterDetail,
  isLoaded,
} from '../domain/character_detail';
import { type Persona, personaOf } from '../domain/persona';
import { charactersProvider } from './characters';
import { chatStartableMyCharactersProvider } from './chat_startable_characters';

class CharacterDetailsStateNotifier extends Notifier<CharacterDetail> {
  constructor(private readonly characterId: number) {
    super();
  }

  override build(): CharacterDetail {
    void this.refreshCharacterDetails();
    return emptyCharacterDetail;
  }

  /** Never fails: after an error the previous details stay. */
  async refreshCharacterDetails(): Promise<void> {
    const repository = this.ref.read(characterRepositoryProvider);
    const result = await repository.getCharacterDetail(this.characterId);
    if (result.ok) this.state = result.value;
    else if (!isLoaded(this.state)) this.state = failedCharacterDetail;
  }

  /** A persona is saved as a whole: what `changes` leaves out is sent as in the loaded details. */
  async savePersona(changes: Partial<Persona>): Promise<Result<'created' | 'updated'>> {
    const { characterId, ref } = this;
    if (!isLoaded(this.state)) throw new Error('A persona must be known before it is changed');
    const { charactersettingId: id } = this.state;
    const persona = { ...personaOf(this.state), ...changes };
    const repository = ref.read(characterSettingRepositoryProvider);
    const result = await (id === undefined
      ? repository.createCharacterSetting(characterId, persona)
      : repository.updateCharacterSetting(id, characterId, persona));
    if (!result.ok) return result;
    this.setSaved({ ...result.value, characterProfile: result.value.characterProfile ?? '' });
    this.#tellLists(persona.avatarName);
    if (id === undefined) void ref.notifier(charactersProvider).load();
    return success(id === undefined ? 'created' : 'updated');
  }

  async rename(avatarName: string): Promise<void> {
    const repository = this.ref.read(characterSettingRepositoryProvider);
    const renaming = repository.updateCharacterName(this.characterId, avatarName);
    const isRenamed = async () => {
      await this.refreshCharacterDetails();
      return this.state.avatarName === avatarName ? success(undefined) : undefined;
    };
    valueOrThrow(await orReadAgain(renaming, isRenamed));
    this.setSaved({ avatarName });
    this.#tellLists(avatarName);
  }

  /** Applies what the service has just confirmed, so that it shows even if the refresh fails. */
  setSaved(saved: Partial<CharacterDetail>): void {
    if (isLoaded(this.state)) this.state = { ...this.state, ...saved };
  }

  #tellLists(avatarName: string): void {
    this.ref.notifier(charactersProvider).changeCharacterName(this.characterId, avatarName);
    this.ref.invalidate(chatStartableMyCharactersProvider);
  }
}

/** One character by its id; an empty one until the service has answered. */
export const characterDetailsProvider = family((characterId: number) =>
  notifierProvider(() => new CharacterDetailsStateNotifier(characterId), {
    name: 'characterDetailsProvider',
  }),
);
