import { type Result, resultOf } from '@/shared/domain/result';
import { integerAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';

/** The backend takes the price itself. Gives how many messages count as sent today afterwards. */
export function requestChatRefill(ref: Ref): Promise<Result<number>> {
  return resultOf(async () => {
    const answer = await ref
      .read(appHttpClientProvider)
      .post('chat/user_chat_counts/refill_chat_count/', {
        requestBody: { is_ios: 'false' },
        enableJsonEncode: false,
      });
    return integerAt(answer, 'chat_count_today');
  });
}
