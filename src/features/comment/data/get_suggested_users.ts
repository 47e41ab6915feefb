/*
 * Requests one page of users to suggest for a word and reads them from the answer's `results`.
 * Request and reading both run inside `resultOf`, so the caller gets a `Result`.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { listAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';
import type { MentionSuggestedUser } from '../domain/mention_suggested_user';
import { readSuggestedUser } from './comment_response';

const pageSize = 10;

export function getSuggestedUsers(
  ref: Ref,
  word: string,
): Promise<Result<readonly MentionSuggestedUser[]>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => {
    // A mention word may contain spaces, and a raw "&" would start another parameter: "jo h" is
    // sent as "jo%20h".
    const query = `text=${encodeURIComponent(word)}&page_size=${pageSize}`;
    const answer = await client.get(`user-mention-recommendations/?${query}`);
    return listAt(answer, 'results', readSuggestedUser);
  });
}
