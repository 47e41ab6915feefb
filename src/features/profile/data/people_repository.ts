import { missionOf } from '@/features/quest/data/mission_response';
import type { Mission } from '@/features/quest/domain/mission';
import { type Result, resultOf, success } from '@/shared/domain/result';
import { jsonMap, listAt, memberAt, optionalIntegerAt, optionalTextAt } from '@/shared/model/json';
import type { PageWithList } from '@/shared/model/paged_async_value';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { jsonOf } from '@/shared/network/http_answer';
import { orReadAgain } from '@/shared/network/or_read_again';
import type { Ref } from '@/state';
import type { AppUser } from '../domain/app_user';
import { type FollowState, notFollowing } from '../domain/relation';
import { requestProfile } from './profile_requests';
import { readAppUser } from './user_response';

/** The lists of people that the backend offers. */
export type PeopleQuery =
  | { readonly kind: 'followers' | 'followees'; readonly username: string }
  | { readonly kind: 'recommended' | 'blocked' }
  | { readonly kind: 'search'; readonly words: string };

export interface FollowAnswer {
  readonly state: FollowState;
  readonly mission: Mission | undefined;
}

const followStates: Readonly<Record<string, FollowState>> = {
  NONE: notFollowing,
  REQUESTED: { isFollow: false, isRequested: true },
  FOLLOWING: { isFollow: true, isRequested: false },
};

/** "follow" sends a request to a private account; "unfollow" also cancels such a request. */
export function requestFollowChange(
  ref: Ref,
  change: 'follow' | 'unfollow',
  username: string,
): Promise<Result<FollowAnswer>> {
  const client = ref.read(appHttpClientProvider);
  const request = resultOf(async () => {
    const options = { requestBody: { username }, enableJsonEncode: false };
    const answer = await client.post(`${change}/`, options);
    return { state: memberAt(answer, 'state', followStates), mission: missionOf(answer) };
  });
  return orReadAgain(request, async () => {
    const user = await requestProfile(ref, username);
    if (!user.ok || user.value === 'unknown') return undefined;
    const { isFollow, isRequested } = user.value;
    if ((isFollow || isRequested) !== (change === 'follow')) return undefined;
    return success({ state: { isFollow, isRequested }, mission: undefined });
  });
}

/** Blocks or unblocks somebody: the request flips the current state. */
export function requestBlockToggle(
  ref: Ref,
  username: string,
): Promise<Result<'blocked' | 'lifted'>> {
  return directRequest(ref, {
    method: 'POST',
    path: '/block/',
    form: { username },
    errorType: 'blockUserError',
    read: whenOk((answer) =>
      optionalTextAt(jsonOf(answer), 'message') === 'lift' ? 'lifted' : 'blocked',
    ),
  });
}

export function requestPeople(
  ref: Ref,
  query: PeopleQuery,
  page: number,
): Promise<Result<PageWithList<AppUser>>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => {
    const answer = await client.get(pathOf(query, page));
    const items = listAt(answer, 'results', (item) => readAppUser(jsonMap(item)));
    const hasNextPage = optionalIntegerAt(answer, 'next') !== undefined;
    return { items, hasNextPage };
  });
}

function pathOf(query: PeopleQuery, page: number): string {
  switch (query.kind) {
    case 'followers':
    case 'followees':
      return `users/${query.kind}/?username=${encodeURIComponent(query.username)}&page=${page}`;
    case 'recommended':
    case 'blocked':
      return `users/${query.kind}/?page=${page}`;
    case 'search':
      return `search/users/?q=${encodeURIComponent(query.words)}`;
  }
}
