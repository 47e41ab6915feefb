/*
 * Sends the requests about characters and hands each answer to the reader that fits it. Every
 * public method runs inside `resultOf` and gives a `Result`, with the reading of the JSON
 * included, so an unreadable answer takes the same route as a failed request. POST requests share
 * one private helper that checks the status first. Deleting is the one request whose failure is
 * compared with the list afterwards.
 */
import { type Result, resultOf, success } from '@/shared/domain/result';
import { type JsonMap, jsonMap, listAt, optionalMapAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { expectStatus, type HttpAnswer, jsonOf } from '@/shared/network/http_answer';
import { orReadAgain } from '@/shared/network/or_read_again';
import { provider } from '@/state';
import type { CharacterDetail } from '../domain/character_detail';
import type { CharacterListResponse } from '../domain/character_list_response';
import type { CharacterBatch, ChatStartableCharacter } from '../domain/chat_startable_character';
import { readCharacterDetail } from './character_detail_response';
import { readCharacterList } from './character_response';
import {
  readCharacterBatch,
  readChatStartableCharacter,
} from './chat_startable_character_response';

/** The characters of those whom the person follows, or everybody's newest. */
export type OthersList = 'following' | 'latest';

export class CharacterRepository {
  constructor(private readonly client: AppHttpClient) {}

  /** The signed-in person's characters, or somebody else's. */
  getCharacterList({
    username,
  }: {
    /**
     * Leaving this out selects the signed-in person's own list.
     */
    readonly username?: string;
  } = {}): Promise<Result<CharacterListResponse>> {
    return resultOf(async () => {
      // The service wants the closing slash only for the person's own list.
      const path =
        username === undefined
          ? 'character/list/'
          : `character/list?username=${encodeURIComponent(username)}`;
      // The name was encoded above because it lands in a query: "a&b" has to travel as "a%26b", or
      // the service would see a second parameter.
      return readCharacterList(await this.client.get(path));
    });
  }

  getCharacterDetail(characterId: number): Promise<Result<CharacterDetail>> {
    return resultOf(async () => {
      // The id goes in the form of a POST, although this request only reads.
      const answer = await this.#post('character/detail/', { character_id: characterId });
      return readCharacterDetail(jsonOf(answer));
    });
  }

  changeCharacterCoverImage(characterId: number, coverImage: string): Promise<Result<void>> {
    return resultOf(async () => {
      const form = { character_id: characterId, cover_image: coverImage };
      await this.#post('character/cover/', form);
    });
  }

  deleteCharacter(characterId: number): Promise<Result<void>> {
    // The request starts here and isn't awaited; `orReadAgain` receives the running promise.
    const deletion = resultOf(async () => {
      await this.#post('character/delete/', { character_id: characterId });
    });
    // A deletion can fail on the way back although the service carried it out. The list settles
    // that: if the id is gone, the deletion counts as a success.
    return orReadAgain(deletion, async () => {
      const list = await this.getCharacterList();
      // A list that can't be fetched proves nothing, so the character is then taken to be still
      // there and no success is claimed.
      const isThere =
        !list.ok || list.value.characters.some((one) => one.characterId === characterId);
      return isThere ? undefined : success(undefined);
    });
  }

  /** Swaps two characters in their owner's list. */
  changeCharacterOrder(firstId: number, secondId: number): Promise<Result<void>> {
    return resultOf(async () => {
      // The two ids are sent in the given order. The service only swaps pairs, so a longer move
      // takes several calls, one after the other.
      const form = { character_id_1: firstId, character_id_2: secondId };
      await this.#post('character/change/', form);
    });
  }

  getChatStartableMyCharacters(): Promise<Result<readonly ChatStartableCharacter[]>> {
    return resultOf(async () => {
      // This list comes through a POST without a form, and its pictures are taken from `s3`, not
      // from the covers.
      const answer = jsonOf(await this.#post('character/list/notroom/'));
      return listAt(answer, 'characters', (item) => readChatStartableCharacter(jsonMap(item)));
    });
  }

  /** The batch after the one with this `acquiredTime`. */
  getChatStartableCharacters(list: OthersList, cursor = ''): Promise<Result<CharacterBatch>> {
    return resultOf(async () => {
      // `list` shapes both the path and the key of the answer: "latest" asks
      // `character/others/latest/` and reads `latest_characters`. An empty cursor is still sent as
      // a parameter and asks for the first batch.
      const path = `character/others/${list}/?last_acquired_time=${encodeURIComponent(cursor)}`;
      const batch = optionalMapAt(await this.client.get(path), `${list}_characters`);
      // An answer without that key is an empty batch with no `acquiredTime`, so there is no cursor
      // to go on with.
      return batch === undefined ? { characters: [] } : readCharacterBatch(batch);
    });
  }

  /**
   * The status is checked before a caller sees the answer, so the methods above can read the body
   * or ignore it without looking at the status themselves.
   */
  async #post(path: string, form?: JsonMap): Promise<HttpAnswer> {
    return expectStatus(await this.client.request(path, { method: 'POST', form }));
  }
}

export const characterRepositoryProvider = provider(
  (ref) => new CharacterRepository(ref.watch(appHttpClientProvider)),
  { name: 'characterRepositoryProvider' },
);
