import { characterRepositoryProvider } from '@/features/character/data/character_repository';
import { characterSettingRepositoryProvider } from '@/features/character/data/character_setting_repository';
import type { Character } from '@/features/character/domain/character';
import { missionOf } from '@/features/quest/data/mission_response';
import type { Mission } from '@/features/quest/domain/mission';
import { type Result, resultOf, success, valueOrThrow } from '@/shared/domain/result';
import { integerAt, type JsonMap, textAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { makeOnce } from '@/shared/network/make_once';
import { withRefusalCode } from '@/shared/network/refusal';
import { provider, type Ref } from '@/state';
import type {
  CharacterGenerateHistory,
  UnregisteredCharacterImage,
} from '../domain/character_generate_history';
import type { CharacterPromptSelection, ChosenOptions } from '../domain/character_prompt_selection';
import { withoutOtherGender } from '../domain/selection_checks';
import { categoryNames } from './catalogue';
import { requestDesignCount } from './design_count_request';
import { acceptedJson, guestRequest } from './guest_request';

const pictureRefusals = [
  ['limitExceeded', 'The number of avatars has exceeded the limit.'],
] as const;

export interface Registration {
  readonly avatarId: number;
  readonly avatarName: string;
  /** The character that gets the design; absent to create a new character. */
  readonly characterId: number | undefined;
  readonly distortingImage: UnregisteredCharacterImage;
}

export class CharacterGenerateRepository {
  constructor(private readonly ref: Ref) {}

  /** Requests a picture of a design. Returns the id under which it will arrive. */
  generateCharacter({ selections }: CharacterPromptSelection): Promise<Result<string>> {
    return resultOf(async () => {
      const body = formatSelectionsForServer(selections);
      return textAt(await guestRequest(this.ref, 'character/avatar-create/', body), 'picture_id');
    });
  }

  /** Returns the entry with its avatar id, and with the id under which its chibi will arrive. */
  confirmCharacterDesign(
    entry: CharacterGenerateHistory,
  ): Promise<Result<CharacterGenerateHistory>> {
    return resultOf(async () => {
      const answer = await this.#post('character/design-confirm/', designForm(entry));
      return {
        ...entry,
        avatarId: integerAt(answer, 'avatar_id'),
        distortingImage: { ...entry.distortingImage, pictureId: textAt(answer, 'picture_id') },
        isOriginal: false,
      };
    });
  }

  /** Creates a character from a confirmed design. Returns the quest that this has completed. */
  registerCharacterDesign(registration: Registration): Promise<Result<Mission | undefined>> {
    const { avatarId, avatarName, characterId, distortingImage } = registration;
    const register = () =>
      resultOf(async () => {
        const form = formOf({ avatar_id: avatarId, avatar_name: avatarName });
        if (characterId !== undefined) form.append('character_id', String(characterId));
        attach(form, 'distorting_image', distortingImage);
        const answer = await this.#post('character/design-register/', form);
        // The character was created only if the answer contains its id.
        integerAt(answer, 'character_id');
        return missionOf(answer);
      });
    return makeOnce<Mission | undefined>(this.ref, {
      key: `design ${avatarId}`,
      send: register,
      find: async () => {
        const made = (await this.#ownCharacters()).find((one) => one.avatarId === avatarId);
        if (made === undefined || made.avatarName === avatarName) return made && success(undefined);
        // It was made by an earlier attempt, before its user chose another name.
        const settings = this.ref.read(characterSettingRepositoryProvider);
        const renaming = await settings.updateCharacterName(made.characterId, avatarName);
        return renaming.ok ? success(undefined) : renaming;
      },
    });
  }

  /**
   * Confirms and registers a guest's design in one request: the first character of a new member.
   */
  quicklyRegisterCharacter(entry: CharacterGenerateHistory): Promise<Result<void>> {
    return makeOnce<void>(this.ref, {
      key: 'first character',
      send: () =>
        resultOf(async () => {
          await this.#post('character/quick-register/', designForm(entry));
        }),
      find: async () => ((await this.#ownCharacters()).length > 0 ? success(undefined) : undefined),
    });
  }

  /**
   * The character appears some time after the answer. `picture` names what was uploaded, as each
   * upload of the same picture gets another address. `isFirst` says that it is a new member's first.
   */
  createCharacterFromImage(
    s3Url: string,
    { picture = s3Url, isFirst = false } = {},
  ): Promise<Result<void>> {
    const request = () =>
      resultOf(async () => {
        const client = this.ref.read(appHttpClientProvider);
        const requestBody = { s3_url: s3Url };
        await client.post('character/avatar-create-from-image/', { requestBody });
      });
    return makeOnce<void, number>(this.ref, {
      key: `character from ${picture}`,
      before: async () => (isFirst ? 0 : this.#designsToday()),
      send: () => withRefusalCode(request(), pictureRefusals),
      // Until the character appears, only today's count tells that it was ordered.
      find: async (known) =>
        (await this.#designsToday()) > known ? success(undefined) : undefined,
    });
  }

  async #designsToday(): Promise<number> {
    const count = valueOrThrow(await requestDesignCount(this.ref));
    return count === 'unknown' ? 0 : count;
  }

  async #ownCharacters(): Promise<readonly Character[]> {
    const list = await this.ref.read(characterRepositoryProvider).getCharacterList();
    return valueOrThrow(list).characters;
  }

  async #post(path: string, form: FormData): Promise<JsonMap> {
    const client = this.ref.read(appHttpClientProvider);
    return acceptedJson(await client.request(path, { method: 'POST', form }));
  }
}

export const characterGenerateRepositoryProvider = provider(
  (ref) => new CharacterGenerateRepository(ref),
  { name: 'characterGenerateRepositoryProvider' },
);

function formatSelectionsForServer(choices: ChosenOptions): JsonMap {
  const [appearance] = choices.get('appearance') ?? [];
  if (appearance === undefined) throw new Error('A design needs an appearance');
  const ids = [...choices].map(([category, options]) => [
    categoryNames[category].toLowerCase(),
    category === 'breasts' && appearance.gender === 'male'
      ? []
      : options.map(({ promptId }) => promptId),
  ]);
  return { ...Object.fromEntries(ids), use_websocket: true };
}

/** The default design was never generated: the service knows its picture by the id "null". */
function designForm({ selection, standingImage }: CharacterGenerateHistory): FormData {
  const form = formOf({
    ...formatSelectionsForServer(withoutOtherGender(selection)),
    picture_id: standingImage.pictureId ?? null,
  });
  attach(form, 'standing_image', standingImage);
  return form;
}

/** A list is sent as one field, separated by commas. */
function formOf(fields: JsonMap): FormData {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, String(value));
  return form;
}

function attach(form: FormData, field: string, { pictureId, image }: UnregisteredCharacterImage) {
  if (image instanceof Blob) form.append(field, image, `${pictureId}.webp`);
}
