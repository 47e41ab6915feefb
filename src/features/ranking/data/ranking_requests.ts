/*
 * Requests the leagues and the pages of their rankings, and turns the JSON into domain objects.
 * Both requests go through `requestList`, which takes the items from `results` and applies the
 * reader it is given.
 */
import { readPost } from '@/features/post/data/post_response';
import type { Post } from '@/features/post/domain/post';
import { type Result, resultOf } from '@/shared/domain/result';
import { integerAt, type JsonMap, jsonMap, listAt, optionalIntegerAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';
import type { League } from '../domain/league';

/** The lowest league first. */
export function requestLeagues(ref: Ref): Promise<Result<readonly League[]>> {
  return requestList(ref, 'ranking/leagues/', (json) => ({
    id: integerAt(json, 'id'),
    minLevel: integerAt(json, 'min_level'),
    maxLevel: optionalIntegerAt(json, 'max_level'),
  }));
}

export function requestRanking(
  ref: Ref,
  leagueId: number,
  page: number,
): Promise<Result<readonly Post[]>> {
  // The rank is not part of what is taken from `readPost`; it is read separately and must be
  // present here.
  return requestList(ref, `ranking/leagues/${leagueId}/?page=${page}`, (json) => ({
    ...readPost(json),
    rank: integerAt(json, 'rank'),
  }));
}

function requestList<T>(
  ref: Ref,
  path: string,
  read: (json: JsonMap) => T,
): Promise<Result<readonly T[]>> {
  const client = ref.read(appHttpClientProvider);
  // The items are read inside the callback, so a malformed item fails the same way as the request
  // itself.
  return resultOf(async () =>
    listAt(await client.get(path), 'results', (item) => read(jsonMap(item))),
  );
}
