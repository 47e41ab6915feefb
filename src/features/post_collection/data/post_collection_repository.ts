/*
 * Sends the requests that create, change, delete and list collections, and those that add posts to
 * them or take posts out. Answers with content go through the readers of collection_response, each
 * kind with its own reader, while the other calls pass the client's answer on as unknown. One list
 * nests its rows differently, and offeredRowsOf brings it into the usual shape before readPage
 * sees it. Some requests turn JSON encoding off, so the options of a call can't simply be copied
 * to another.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { type JsonMap, mapAt } from '@/shared/model/json';
import type { PageWithList } from '@/shared/model/paged_async_value';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type {
  CollectionTexts,
  PostCollection,
  PostCollectionWhenAddPost,
} from '../domain/post_collection';
import {
  readDetails,
  readListedCollection,
  readNewCollection,
  readOfferedCollection,
  readPage,
} from './collection_response';

/** The requests for collections and their posts. */
class PostCollectionRepository {
  constructor(private readonly client: AppHttpClient) {}

  createPostCollection(
    { name, caption }: CollectionTexts,
    usernames: readonly string[],
  ): Promise<Result<PostCollection>> {
    // The list of usernames is sent even when it is empty, as a collection can start with nobody
    // invited.
    const requestBody = { name, caption, username_list: usernames };
    return resultOf(async () =>
      readNewCollection(await this.client.post('collection/', { requestBody })),
    );
  }

  updatePostCollection(id: string, { name, caption }: CollectionTexts): Promise<Result<unknown>> {
    // The texts are sent with JSON encoding off, although creation sends the same two fields with
    // the default encoding.
    return resultOf(() =>
      this.client.patch(pathOf(id), { name, caption }, { enableJsonEncode: false }),
    );
  }

  deletePostCollection(id: string): Promise<Result<unknown>> {
    // As JSON, the missing body would be sent as "null".
    return resultOf(() => this.client.delete(pathOf(id), { enableJsonEncode: false }));
  }

  getPostCollectionDetails(id: string): Promise<Result<PostCollection>> {
    // pathOf ends in a slash, so the rest is appended without one: id 7 gives
    // collection/7/detail/.
    return resultOf(async () => readDetails(await this.client.get(`${pathOf(id)}detail/`)));
  }

  /** Without a name, the signed-in person's own. */
  getPostCollectionList(
    page: number,
    username: string | undefined,
  ): Promise<Result<PageWithList<PostCollection>>> {
    // For page 2, the name "a b" gives ?username=a%20b&page=2, and undefined gives ?page=2. Only
    // undefined drops the parameter; an empty name would still be sent as "username=&".
    const whose = username === undefined ? '' : `username=${encodeURIComponent(username)}&`;
    const path = `collection/list-for-user/?${whose}page=${page}`;
    return resultOf(async () => readPage(await this.client.get(path), readListedCollection));
  }

  getPostCollectionListWhenAddPost(
    page: number,
    pictureId: string,
  ): Promise<Result<PageWithList<PostCollectionWhenAddPost>>> {
    const path = `collection/list-when-post/?page=${page}&picture_id=${encodeURIComponent(pictureId)}`;
    return resultOf(async () => {
      const results = offeredRowsOf(await this.client.get(path));
      // The rows are wrapped under "results" again, because readPage looks for them there. An
      // empty list then ends the paging as in the other lists.
      return readPage({ results }, readOfferedCollection);
    });
  }

  addPostsToPostCollection(id: string, pictureIds: readonly string[]): Promise<Result<unknown>> {
    const requestBody = { picture_ids: pictureIds };
    // Adding and removing posts share path and body, and differ only in the HTTP method.
    return resultOf(() => this.client.post(postsPathOf(id), { requestBody }));
  }

  /** Only removes the posts from the collection. */
  deletePostsToPostCollection(id: string, pictureIds: readonly string[]): Promise<Result<unknown>> {
    const requestBody = { picture_ids: pictureIds };
    return resultOf(() => this.client.delete(postsPathOf(id), { requestBody }));
  }
}

export const postCollectionRepositoryProvider = provider(
  (ref) => new PostCollectionRepository(ref.watch(appHttpClientProvider)),
  { name: 'postCollectionRepositoryProvider' },
);

function pathOf(id: string): string {
  return `collection/${encodeURIComponent(id)}/`;
}

/**
 * The id comes after "pictures/" here, so this path can't be built from pathOf.
 */
function postsPathOf(id: string): string {
  return `collection/pictures/${encodeURIComponent(id)}/`;
}

/** The rows are nested deeper than in other lists. Past the end, "results" is `{}` or `[]`. */
function offeredRowsOf(answer: JsonMap): unknown {
  const { results } = answer;
  // Both `{}` and `[]` are objects without keys, so one test covers them. A null or absent
  // "results" is no Object and goes on to mapAt, rather than passing for the end of the list.
  const isEmpty = results instanceof Object && Object.keys(results).length === 0;
  // With {"collections": [x, y]} as results, this returns [x, y]. The value stays unknown because
  // readPage still has to check that it is a list.
  return isEmpty ? [] : mapAt(answer, 'results').collections;
}
