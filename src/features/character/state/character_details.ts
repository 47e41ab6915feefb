/*
 * Keeps the details of one character per id and sends the changes made to them. A confirmed change
 * is merged into the state at once, and a refresh then reads the whole character again. Names and
 * personas are saved through the shared edits in flight, under one key per character, and
 * afterwards passed on to the character list and the chats; a cover goes to the repository
 * directly.
 */
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { FreshReads } from '@/shared/model/fresh_reads';
import { rereadProvider } from '@/shared/model/reread_provider';
import { editsInFlightProvider } from '@/shared/network/edits_in_flight';
import { orReadAgain } from '@/shared/network/or_read_again';
import { family, Notifier, notifierProvider, type Ref } from '@/state';
import { characterRepositoryProvider } from '../data/character_repository';
import { characterSettingRepositoryProvider } from '../data/character_setting_repository';
import {
  type CharacterDetail,
  emptyCharacterDetail,
  failedCharacterDetail,
  isLoaded,
} from '../domain/character_detail';
import { type Persona, personaOf } from '../domain/persona';
import { tellChats } from './character_events';
import { charactersProvider } from './characters';

class CharacterDetailsStateNotifier extends Notifier<CharacterDetail> {
  readonly #reads = new FreshReads();

  constructor(private readonly characterId: number) {
    super();
  }

  override build(): CharacterDetail {
    // Not awaited, as `build` has to return a state at once. The refresh sets the state only after
    // an await, hence after the empty details are in place.
    void this.refreshCharacterDetails();
    return emptyCharacterDetail;
  }

  /** Never fails: after an error the previous details stay. */
  async refreshCharacterDetails(): Promise<void> {
    const detail = await this.#reads.read(() => this.#fetch());
    if (detail.ok) this.state = detail.value;
    else if (!isLoaded(this.state)) this.state = failedCharacterDetail;
  }

  /** A persona is saved as a whole: what `changes` leaves out is sent as in the loaded details. */
  async savePersona(changes: Partial<Persona>): Promise<Result<'created' | 'updated'>> {
    // With the empty details, the fields missing from `changes` would be sent as blanks.
    if (!isLoaded(this.state)) throw new Error('A persona must be known before it is changed');
    let isNew = false;
    const result = await this.#save(changes, () => {
      // Decided when the turn of this save comes, not when it is requested. Of two saves queued
      // for a character without a setting, the first sees no id and creates one; the second finds
      // that id in the state and updates it.
      isNew = this.state.charactersettingId === undefined;
      return this.#sendPersona({ ...personaOf(this.state), ...changes });
    });
    if (!result.ok) return result;
    this.#tellLists(this.state.avatarName);
    if (isNew) void this.ref.notifier(charactersProvider).load();
    return success(isNew ? 'created' : 'updated');
  }

  /**
   * Throws if the save fails, so the lists hear only of a name that was accepted. The lookup
   * counts the renaming as done if the service already has this name.
   */
  async rename(avatarName: string): Promise<void> {
    const settings = this.ref.read(characterSettingRepositoryProvider);
    const result = await this.#save({ avatarName }, () =>
      orReadAgain<unknown>(settings.updateCharacterName(this.characterId, avatarName), () =>
        this.#find((detail) => detail.avatarName === avatarName),
      ),
    );
    valueOrThrow(result);
    this.#tellLists(avatarName);
  }

  async changeCover(coverImage: string): Promise<void> {
    const characters = this.ref.read(characterRepositoryProvider);
    const result = await orReadAgain<unknown>(
      characters.changeCharacterCoverImage(this.characterId, coverImage),
      () => this.#find((detail) => detail.coverImage === coverImage),
    );
    valueOrThrow(result);
    this.setSaved({ coverImage });
  }

  /** Applies what the service has confirmed, so that it shows even if the refresh fails. */
  setSaved(saved: Partial<CharacterDetail>): void {
    // Has to come before the refresh: it outdates the reads begun before the change, and the new
    // read must not be among them.
    this.#apply(saved);
    void this.refreshCharacterDetails();
  }

  #apply(saved: Partial<CharacterDetail>): void {
    this.#reads.outdate();
    if (isLoaded(this.state)) this.state = { ...this.state, ...saved };
  }

  /** Sends one change after the other, since a persona contains those before it. */
  async #save(
    facts: Partial<CharacterDetail>,
    send: () => Promise<Result<unknown>>,
  ): Promise<Result<unknown>> {
    // The empty listener keeps this provider in use until the save has settled, even if the page
    // that started it is closed meanwhile.
    const release = this.ref.listen(characterDetailsProvider(this.characterId), () => {});
    const edits = this.ref.read(editsInFlightProvider);
    const saving = edits.save(editKey(this.characterId), facts, async () => {
      const sent = await send();
      // Runs before the edit ends, so that the new facts are in the state by the time they stop
      // being an edit in flight.
      if (sent.ok) this.setSaved(facts);
      return sent;
    });
    return saving.finally(release);
  }

  async #sendPersona(persona: Persona): Promise<Result<unknown>> {
    const repository = this.ref.read(characterSettingRepositoryProvider);
    const { charactersettingId } = this.state;
    const send = async (id: number | undefined) => {
      const saved = await (id === undefined
        ? repository.createCharacterSetting(this.characterId, persona)
        : repository.updateCharacterSetting(id, this.characterId, persona));
      if (saved.ok) this.#apply(saved.value);
      return saved;
    };
    // The lookup reads the character to see what became of the first attempt. Without a setting
    // there, nothing was made; with the same persona, it counts as saved. With another persona, a
    // save that began without an id updates the setting it found instead of creating a second one.
    return orReadAgain<unknown>(send(charactersettingId), async () => {
      const detail = await this.#fetch();
      if (!detail.ok || detail.value.charactersettingId === undefined) return undefined;
      this.#apply(detail.value);
      // The texts match only if the keys have the same order. Spreading `changes` over the result
      // of `personaOf` keeps the positions of the keys that are already there.
      if (JSON.stringify(personaOf(detail.value)) === JSON.stringify(persona)) return detail;
      // An earlier attempt may have created it with another text.
      return charactersettingId === undefined ? send(detail.value.charactersettingId) : undefined;
    });
  }

  async #find(isMade: (detail: CharacterDetail) => boolean): Promise<Result<unknown> | undefined> {
    const detail = await this.#fetch();
    return detail.ok && isMade(detail.value) ? detail : undefined;
  }

  #fetch(): Promise<Result<CharacterDetail>> {
    return this.ref.read(characterRepositoryProvider).getCharacterDetail(this.characterId);
  }

  #tellLists(avatarName: string): void {
    this.ref.notifier(charactersProvider).changeCharacterName(this.characterId, avatarName);
    tellChats(this.ref);
  }
}

/** One character by its id; an empty one until the service has answered. */
export const characterDetailsProvider = family((characterId: number) =>
  notifierProvider(() => new CharacterDetailsStateNotifier(characterId), {
    name: 'characterDetailsProvider',
  }),
);

/** For pages that lead to a form: a persona is saved as a whole, so an old one undoes a new one. */
export const characterRereadProvider = family((characterId: number) =>
  rereadProvider('characterRereadProvider', (ref) =>
    ref.notifier(characterDetailsProvider(characterId)).refreshCharacterDetails(),
  ),
);

/** What a form about the character starts with. */
export function characterToEdit(ref: Ref, saved: CharacterDetail): CharacterDetail {
  // A form opened during a save thus starts with the text being saved, not with the older one.
  return ref.read(editsInFlightProvider).appliedTo(editKey(saved.characterId), saved);
}

/**
 * Saving and reading edits must use the same key: id 7 gives "character 7" in both.
 */
function editKey(characterId: number): string {
  return `character ${characterId}`;
}
