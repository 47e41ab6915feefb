/*
 * Sends the requests that list, invite, change and remove the people of a collection, and wraps
 * each outcome in a Result. Paths and bodies are built here, while readPage and readCollector turn
 * the rows of an answer into collectors. Roles travel as the numbers of roleCodes in both
 * directions.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import type { PageWithList } from '@/shared/model/paged_async_value';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import { isListedAsCollector, type PostCollectionCollectorRole } from '../domain/collector_role';
import type { PostCollectionCollector } from '../domain/post_collection';
import { readCollector, readPage, roleCodes } from './collection_response';

/** The requests for the people of a collection. */
class PostCollectionCoCollectorRepository {
  constructor(private readonly client: AppHttpClient) {}

  /** A page that holds only people who have declined comes out empty, but isn't the last one. */
  getCoCollectors(
    page: number,
    id: string,
  ): Promise<Result<PageWithList<PostCollectionCollector>>> {
    const path = `collection/${encodeURIComponent(id)}/collectors/?page=${page}`;
    return resultOf(async () => {
      // readPage settles hasNextPage on the unfiltered rows. Two people who both declined give no
      // items but hasNextPage true, so paging goes on; counting after the filter would end the
      // list there.
      const sent = readPage(await this.client.get(path), readCollector);
      return { ...sent, items: sent.items.filter(({ role }) => isListedAsCollector(role)) };
    });
  }

  inviteCoCollector(id: string, username: string): Promise<Result<unknown>> {
    const requestBody = { collection_id: id, username };
    return resultOf(() => this.client.post('collection/invite/user/', { requestBody }));
  }

  updateCoCollector(
    id: string,
    username: string,
    role: PostCollectionCollectorRole,
  ): Promise<Result<unknown>> {
    // The role goes out under "status", the key from which roleOf reads it back: curator is sent
    // as 2.
    return resultOf(() => this.client.patch(pathOf(id), { username, status: roleCodes[role] }));
  }

  deleteCoCollector(id: string, username: string): Promise<Result<unknown>> {
    const form = { requestBody: { username }, enableJsonEncode: false };
    return resultOf(() => this.client.delete(pathOf(id), form));
  }
}

export const postCollectionCoCollectorRepositoryProvider = provider(
  (ref) => new PostCollectionCoCollectorRepository(ref.watch(appHttpClientProvider)),
  { name: 'postCollectionCoCollectorRepositoryProvider' },
);

/**
 * Changing and removing share this path, so the person is named in the body. Encoding keeps a
 * slash in the id from adding a path segment.
 */
function pathOf(id: string): string {
  return `collection/users/${encodeURIComponent(id)}/`;
}
