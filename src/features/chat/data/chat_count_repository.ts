import { type Result, resultOf, success, valueOrThrow } from '@/shared/domain/result';
import { integerAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { makeOnce } from '@/shared/network/make_once';
import type { Ref } from '@/state';
import { dailyChatLimit } from '../domain/send_rule';
import { chatRoomRepositoryProvider } from './chat_room_repository';

/** The backend charges the price. Returns how many of today's messages still count afterwards. */
export function requestChatRefill(ref: Ref): Promise<Result<number>> {
  const readSentToday = async () =>
    valueOrThrow(await ref.read(chatRoomRepositoryProvider).getChatRooms()).sentToday;
  return makeOnce<number, number>(ref, {
    key: 'chat refill',
    before: readSentToday,
    async send(sentToday) {
      // A new day may have begun since the limit was reached: then there is nothing to pay for.
      if (!sentToday.ok || sentToday.value < dailyChatLimit) return sentToday;
      return resultOf(async () => {
        const form = { requestBody: { is_ios: 'false' }, enableJsonEncode: false };
        const path = 'chat/user_chat_counts/refill_chat_count/';
        const answer = await ref.read(appHttpClientProvider).post(path, form);
        return integerAt(answer, 'chat_count_today');
      });
    },
    async find(sentBefore) {
      const sentNow = await readSentToday();
      return sentNow < sentBefore ? success(sentNow) : undefined;
    },
  });
}
