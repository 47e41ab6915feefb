/*
 * Requests the counters of the user's activity and maps them to the domain type, failing as a
 * whole if one of them is missing.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { integerAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';
import type { Achievements } from '../domain/achievements';

/** These are not shown, but an answer without them is treated as incomplete. */
const otherCounts = ['invite_count', 'login_count', 'favorite_given_count'];

export function requestAchievements(ref: Ref): Promise<Result<Achievements>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => {
    const json = await client.get('level/info/');
    // The numbers are dropped; `integerAt` is called only because it fails on a missing key.
    for (const key of otherCounts) integerAt(json, key);
    return {
      favoriteReceivedCount: integerAt(json, 'favorite_received_count'),
      generateCount: integerAt(json, 'generate_count'),
      chatCount: integerAt(json, 'chat_count'),
    };
  });
}
