/*
 * Requests lists of posts and turns the answers into `Post` values. Each method builds its path,
 * then sends and reads within `resultOf`, so that an answer that can't be read ends up in the
 * `Result` just like a failed request. No position is kept between calls: depending on the list,
 * the caller passes a page number, a cursor, the oldest time it has, or the ids it wants left out.
 */
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { type Result, resultOf } from '@/shared/domain/result';
import { countedIn, type JsonMap, jsonMap, mapAt, optionalTextAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider, type Ref } from '@/state';
import type { HashtagDetail } from '../domain/hashtag_detail';
import type { Post } from '../domain/post';
import { postsAt, readHashtagDetail, readPost } from './post_response';

export type PostsResult = Result<readonly Post[]>;

export type PostOrder = 'latest' | 'trend';

/**
 * `nextCursorValue` goes back into `getNewArrivedTimeline` as it is, to get the page that follows.
 */
export interface NewArrivals {
  readonly posts: readonly Post[];
  /** Absent on the last page. */
  readonly nextCursorValue: string | undefined;
}

export interface HashtagResponse {
  readonly posts: readonly Post[];
  readonly detail: HashtagDetail | undefined;
}

const timelineBatch = 25;
/**
 * The `Record` type makes the compiler ask for a key here when an order is added to `PostOrder`.
 */
const orderKeys: Record<PostOrder, string> = { latest: '-time', trend: '-favorite_count' };

/** The requests for lists of posts. */
export class PostFeedRepository {
  constructor(
    private readonly client: AppHttpClient,
    private readonly ref: Ref,
  ) {}

  getTimelinePosts(excludedIds: readonly string[]): Promise<PostsResult> {
    // Each id is encoded before joining, so a comma can only be a separator: `a` and `b,c` become
    // `a,b%2Cc`.
    const excluded = excludedIds.map(encodeURIComponent).join(',');
    // The setting is read at each call, so a change applies to the next request. Only the first
    // path carries the excluded ids, and the second leaves them unused.
    const path = this.ref.read(abTestConfigProvider).openSensitiveFeature
      ? `v4/timeline/commontimeline?number=${timelineBatch}&excluded_post=${excluded}`
      : `v4/timeline/examination/?number=${timelineBatch}`;
    return resultOf(async () => {
      // This answer is a bare list, not an object with a key, so `postsAt` does not fit. One post
      // that can't be read fails the whole batch.
      const posts = await this.client.get(path, { returnList: true });
      return posts.map((post) => readPost(jsonMap(post)));
    });
  }

  getFollowingTimeline(oldestTime: string | undefined): Promise<PostsResult> {
    return resultOf(async () =>
      postsAt(await this.#olderThan('v3/timeline/followtimeline/', oldestTime), 'pictures'),
    );
  }

  getNewArrivedTimeline(cursor: string | undefined): Promise<Result<NewArrivals>> {
    // The cursor is taken from a link, where it is already encoded.
    const query = cursor === undefined ? '' : `&cursor=${cursor}`;
    return resultOf(async () => {
      const answer = await this.client.get(`v3/picture/pictures/v2_newest/?${query}`);
      // A missing `next` marks the last page and becomes an undefined cursor, not an error.
      const next = optionalTextAt(answer, 'next');
      return {
        posts: postsAt(answer, 'results'),
        nextCursorValue: next === undefined ? undefined : cursorOf(next),
      };
    });
  }

  getUserPostsV2(page: number, username: string): Promise<PostsResult> {
    const user = encodeURIComponent(username);
    return this.#posts(`v3/picture/pictures/user-post/?username=${user}&page=${page}`);
  }

  getLikedPosts(page: number): Promise<PostsResult> {
    return this.#posts(`v3/picture/pictures/favorite/?page=${page}`);
  }

  getHashTagPosts(name: string, page: number, order: PostOrder): Promise<Result<HashtagResponse>> {
    const query = `hashtag_name=${encodeURIComponent(name)}&page=${page}&order=${orderKeys[order]}`;
    return resultOf(async () => {
      // Posts and counts both lie under `results`. Without the counts `detail` is undefined, and
      // the posts are still returned.
      const answer = await this.client.get(`v3/picture/hashtags/posts/?${query}`);
      const results = mapAt(answer, 'results');
      return { posts: postsAt(results, 'pictures'), detail: readHashtagDetail(results) };
    });
  }

  getThemePostsV2(themeId: string, page: number, order: PostOrder): Promise<PostsResult> {
    const theme = encodeURIComponent(themeId);
    return this.#posts(`v2/picture/themes/${theme}/posts/?page=${page}&order=${orderKeys[order]}`);
  }

  getRelatedPosts(pictureId: string): Promise<PostsResult> {
    // Here the posts are under `pictures`, unlike the other lists read through `#posts`.
    return this.#posts(`v2/picture/${encodeURIComponent(pictureId)}/similar/`, 'pictures');
  }

  getNsfwPosts(oldestTime: string | undefined): Promise<PostsResult> {
    return resultOf(async () => countedIn(await this.#olderThan('nsfw/', oldestTime), readPost));
  }

  #posts(path: string, key = 'results'): Promise<PostsResult> {
    return resultOf(async () => postsAt(await this.client.get(path), key));
  }

  /**
   * The default turns an undefined time, as on a first load, into an empty `oldest_time`, so the
   * field is sent in either case.
   */
  #olderThan(path: string, oldestTime = ''): Promise<JsonMap> {
    const requestBody = { oldest_time: oldestTime };
    return this.client.post(path, { requestBody, enableJsonEncode: false });
  }
}

/**
 * The client is watched, so another client leads to a new repository. The `ref` goes along for the
 * setting that is read at each call.
 */
export const postFeedRepositoryProvider = provider(
  (ref) => new PostFeedRepository(ref.watch(appHttpClientProvider), ref),
  { name: 'postFeedRepositoryProvider' },
);

/**
 * Takes what follows `cursor=` without decoding it: `?cursor=cD0%3D` gives `cD0%3D`, which can go
 * into the next query unchanged.
 */
function cursorOf(link: string): string {
  const [, cursor] = link.split('cursor=');
  // A link without a cursor fails the request. Returning undefined instead would look like the
  // last page and end the list early.
  if (cursor === undefined) throw new TypeError('next: expected a link with a cursor');
  return cursor;
}
