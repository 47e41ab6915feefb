/*
 * Sends a caption to the service and reads back the usernames mentioned in it, each with a flag
 * that says whether it is valid.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { flagAt, jsonMap, listAt, textAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { Mention } from '../domain/mention';

class PostMentionsRepository {
  constructor(private readonly client: AppHttpClient) {}

  getMentions(caption: string): Promise<Result<readonly Mention[]>> {
    return resultOf(async () => {
      const answer = await this.client.post('picture/mention/', { requestBody: { text: caption } });
      return listAt(answer, 'mentions', readMention);
    });
  }
}

export const postMentionsRepositoryProvider = provider(
  (ref) => new PostMentionsRepository(ref.watch(appHttpClientProvider)),
  { name: 'postMentionsRepositoryProvider' },
);

/**
 * The item comes in unchecked, so it is first narrowed to an object. Both fields are required, and
 * an item without one of them fails the whole list.
 */
export function readMention(item: unknown): Mention {
  const json = jsonMap(item);
  return { username: textAt(json, 'username'), valid: flagAt(json, 'valid') };
}
