/*
 * Fetches one page of a collection's posts and reads each row, whose post is nested under its
 * picture key. The request and the reading both run inside resultOf, so an unreadable answer ends
 * up in the same place as a failed request.
 */
import { readPost } from '@/features/post/data/post_response';
import type { Post } from '@/features/post/domain/post';
import { readPage } from '@/features/post_collection/data/collection_response';
import { type Result, resultOf } from '@/shared/domain/result';
import { mapAt } from '@/shared/model/json';
import type { PageWithList } from '@/shared/model/paged_async_value';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';

export function requestCollectionPosts(
  ref: Ref,
  page: number,
  id: string,
): Promise<Result<PageWithList<Post>>> {
  const client = ref.read(appHttpClientProvider);
  // Without the encoding, an id such as a&b would be cut off at the ampersand; it is sent as
  // a%26b.
  const path = `collection/pictures/list/?collection_id=${encodeURIComponent(id)}&page=${page}`;
  return resultOf(async () =>
    readPage(await client.get(path), (row) => readPost(mapAt(row, 'picture'))),
  );
}
