/*
 * Asks the server for pictures and hashtags, and returns each answer as a Result of typed items.
 * Pictures go through directRequest, which gets an error type of its own. The searched and the
 * trending hashtags share requestHashtags and differ only in their path.
 */
import { postsAt } from '@/features/post/data/post_response';
import type { Post } from '@/features/post/domain/post';
import { type Result, resultOf } from '@/shared/domain/result';
import { integerAt, type JsonMap, jsonMap, listAt, textAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { jsonOf } from '@/shared/network/http_answer';
import type { Ref } from '@/state';
import type { Hashtag } from '../domain/hashtag';

/**
 * The words are percent-encoded because a raw "&" would end the q parameter: "a&b" is sent as
 * "a%26b".
 */
export function requestPictureSearch(
  ref: Ref,
  words: string,
  page: number,
): Promise<Result<readonly Post[]>> {
  return directRequest(ref, {
    method: 'GET',
    path: `/search/pictures/?q=${encodeURIComponent(words)}&page=${page}`,
    errorType: 'searchPictureError',
    read: whenOk((answer) => postsAt(jsonOf(answer), 'results')),
  });
}

export function requestHashtagSearch(ref: Ref, words: string): Promise<Result<readonly Hashtag[]>> {
  return requestHashtags(ref, `search/hashtags/?q=${encodeURIComponent(words)}`);
}

export function requestTrendHashtags(ref: Ref): Promise<Result<readonly Hashtag[]>> {
  return requestHashtags(ref, 'search/hashtags/trend/');
}

/**
 * The reading of the list runs inside resultOf together with the request, so callers get one
 * Result for both steps.
 */
function requestHashtags(ref: Ref, path: string): Promise<Result<readonly Hashtag[]>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () =>
    listAt(await client.get(path), 'results', (item) => readHashtag(jsonMap(item))),
  );
}

/**
 * Maps the server's picture_count and thumbnail to the names used in the app.
 */
function readHashtag(json: JsonMap): Hashtag {
  return {
    name: textAt(json, 'name'),
    postCount: integerAt(json, 'picture_count'),
    pictureUrl: textAt(json, 'thumbnail'),
  };
}
