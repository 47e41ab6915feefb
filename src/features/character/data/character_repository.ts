import { AppException } from '@/shared/domain/app_exception';
import { type Result, resultOf } from '@/shared/domain/result';
import type { JsonMap } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { type HttpAnswer, jsonOf } from '@/shared/network/http_answer';
import { plainRequest } from '@/shared/network/plain_request';
import { provider, type Ref } from '@/state';
import type { CharacterDetail } from '../domain/character_detail';
import type { CharacterListResponse } from '../domain/character_list_response';
import { readCharacterDetail } from './character_detail_response';
import { readCharacterList } from './character_response';

export class CharacterRepository {
  constructor(
    private readonly client: AppHttpClient,
    private readonly ref: Ref,
  ) {}

  /** The signed-in person's characters, or somebody else's. */
  getCharacterList({
    username,
  }: {
    readonly username?: string;
  } = {}): Promise<Result<CharacterListResponse>> {
    return resultOf(async () => {
      // Only somebody else's list is asked for without the closing slash.
      const path =
        username === undefined
          ? 'character/list/'
          : `character/list?username=${encodeURIComponent(username)}`;
      return readCharacterList(await this.client.get(path));
    });
  }

  getCharacterDetail(characterId: number): Promise<Result<CharacterDetail>> {
    return resultOf(async () => {
      const answer = await this.#post('/character/detail/', { character_id: characterId });
      return readCharacterDetail(jsonOf(answer));
    });
  }

  changeCharacterCoverImage(characterId: number, coverImage: string): Promise<Result<void>> {
    return resultOf(async () => {
      const form = { character_id: characterId, cover_image: coverImage };
      await this.#post('/character/cover/', form);
    });
  }

  deleteCharacter(characterId: number): Promise<Result<void>> {
    return resultOf(async () => {
      await this.#post('/character/delete/', { character_id: characterId });
    });
  }

  /** Has two characters change places in their owner's list. */
  changeCharacterOrder(firstId: number, secondId: number): Promise<Result<void>> {
    return resultOf(async () => {
      const form = { character_id_1: firstId, character_id_2: secondId };
      await this.#post('/character/change/', form);
    });
  }

  /** These requests don't renew the session, and only status 200 says that they were done. */
  async #post(path: string, form: JsonMap): Promise<HttpAnswer> {
    const answer = await plainRequest(this.ref, { method: 'POST', path, form });
    if (answer.statusCode === 200) return answer;
    throw new AppException({ message: 'systemError', code: 'unknown' });
  }
}

export const characterRepositoryProvider = provider(
  (ref) => new CharacterRepository(ref.watch(appHttpClientProvider), ref),
  { name: 'characterRepositoryProvider' },
);
