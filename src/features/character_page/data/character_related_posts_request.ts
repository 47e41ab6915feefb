/*
 * Fetches one page of the posts with a character and reduces the answer to the posts themselves
 * and whether another page follows.
 */
import { postsAt } from '@/features/post/data/post_response';
import type { Post } from '@/features/post/domain/post';
import { type Result, resultOf } from '@/shared/domain/result';
import { optionalTextAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';

/** Selects the posts with a character: either its creator's, or everybody else's. */
export interface CharacterPosts {
  readonly characterId: number;
  readonly displayType: 'author' | 'others';
}

export function requestCharacterRelatedPosts(
  ref: Ref,
  { characterId, displayType }: CharacterPosts,
  page: number,
): Promise<Result<{ readonly posts: readonly Post[]; readonly hasNextPage: boolean }>> {
  const client = ref.read(appHttpClientProvider);
  // The request and the reading of its answer share one callback, so both end in the same Result.
  return resultOf(async () => {
    const query = `character_id=${characterId}&display_type=${displayType}&page=${page}`;
    const answer = await client.get(`v3/picture/pictures/character/?${query}`);
    // Only the presence of "next" counts; its text is dropped, because a caller asks for further
    // pages by number.
    const hasNextPage = optionalTextAt(answer, 'next') !== undefined;
    return { posts: postsAt(answer, 'results'), hasNextPage };
  });
}
