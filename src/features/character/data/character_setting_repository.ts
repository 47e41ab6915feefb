/*
 * Creates and updates what an owner has written about a character, and renames the character.
 * Creating and updating send the same full set of fields, built by `writePersona`, and read the
 * same three values from the answer. Renaming has its own request and returns nothing but success
 * or failure.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { type JsonMap, numberAt, textAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { expectStatus, jsonOf } from '@/shared/network/http_answer';
import { provider } from '@/state';
import { joinDialogues } from '../domain/dialogue';
import type { CharacterSetting, Persona } from '../domain/persona';

/** The requests that change what an owner has written about a character. */
class CharacterSettingRepository {
  constructor(private readonly client: AppHttpClient) {}

  /**
   * `characterId` names the character to describe; the id of the new setting comes back in the
   * answer and is the one that later updates need.
   */
  createCharacterSetting(characterId: number, persona: Persona): Promise<Result<CharacterSetting>> {
    return resultOf(async () => {
      const json = writePersona(characterId, persona);
      const answer = await this.client.request('chat/charactersetting/', { method: 'POST', json });
      // Only 201 is accepted here, so an answer with 200 doesn't count as created.
      return readCharacterSetting(jsonOf(expectStatus(answer, 201)));
    });
  }

  /**
   * Takes two ids that must not be mixed up: the setting's goes into the path, the character's
   * into the body. Every field of the persona is sent, so the caller has to fill in the unchanged
   * ones too, as `personaOf` does.
   */
  updateCharacterSetting(
    charactersettingId: number,
    characterId: number,
    persona: Persona,
  ): Promise<Result<CharacterSetting>> {
    return resultOf(async () => {
      const path = `chat/charactersetting/${charactersettingId}/`;
      const form = writePersona(characterId, persona);
      // Unlike the creation, this isn't sent as JSON, though the fields are the same.
      return readCharacterSetting(await this.client.patch(path, form, { enableJsonEncode: false }));
    });
  }

  /**
   * Sends only the name, so the rest of the persona needn't be known.
   */
  updateCharacterName(characterId: number, avatarName: string): Promise<Result<void>> {
    return resultOf(async () => {
      const form = { character_id: characterId, avatar_name: avatarName };
      expectStatus(await this.client.request('character/name/', { method: 'POST', form }));
    });
  }
}

export const characterSettingRepositoryProvider = provider(
  (ref) => new CharacterSettingRepository(ref.watch(appHttpClientProvider)),
  { name: 'characterSettingRepositoryProvider' },
);

/** The service takes every value as a string, even in JSON. */
function writePersona(characterId: number, persona: Persona): JsonMap {
  // The id 12 becomes "12" and the scope 3 becomes "3". The dialogues become one text: "Hi*Hello"
  // and "Bye" are sent as "Hi*Hello$Bye", which is why a line must not contain either separator.
  return {
    character_id: String(characterId),
    avatar_name: persona.avatarName,
    sample_sentence: joinDialogues(persona.sampleSentence),
    is_public: String(persona.isPublic),
    personality: persona.personality,
    character_profile: persona.characterProfile,
    language: persona.language,
  };
}

/**
 * The domain type allows these three to be missing, but a saved setting is expected to come with
 * all of them.
 */
function readCharacterSetting(json: JsonMap): CharacterSetting {
  return {
    charactersettingId: Math.trunc(numberAt(json, 'charactersetting_id')),
    authorUsername: textAt(json, 'author_username'),
    authorName: textAt(json, 'author_name'),
  };
}
