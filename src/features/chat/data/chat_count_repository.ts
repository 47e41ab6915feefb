import { type Result, resultOf, success } from '@/shared/domain/result';
import { integerAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { orReadAgain } from '@/shared/network/or_read_again';
import type { Ref } from '@/state';
import { chatRoomRepositoryProvider } from './chat_room_repository';

/** The backend charges the price. Returns how many of today's messages still count afterwards. */
export function requestChatRefill(ref: Ref, sentToday: number): Promise<Result<number>> {
  const refill = resultOf(async () => {
    const answer = await ref
      .read(appHttpClientProvider)
      .post('chat/user_chat_counts/refill_chat_count/', {
        requestBody: { is_ios: 'false' },
        enableJsonEncode: false,
      });
    return integerAt(answer, 'chat_count_today');
  });
  return orReadAgain(refill, async () => {
    const rooms = await ref.read(chatRoomRepositoryProvider).getChatRooms();
    return rooms.ok && rooms.value.sentToday < sentToday
      ? success(rooms.value.sentToday)
      : undefined;
  });
}
