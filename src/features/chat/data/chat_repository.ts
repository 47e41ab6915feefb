/*
 * Makes the requests about single messages: reading the history, sending, correcting a reply and
 * marking a room as read. Each method does its request and the reading of the answer inside
 * resultOf, so callers get a Result for both. The class keeps nothing but the HTTP client.
 */
import { missionOf } from '@/features/quest/data/mission_response';
import type { Mission } from '@/features/quest/domain/mission';
import { type Result, resultOf } from '@/shared/domain/result';
import { integerAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { expectStatus } from '@/shared/network/http_answer';
import { withRefusalCode } from '@/shared/network/refusal';
import { provider } from '@/state';
import type { ChatMessage } from '../domain/chat_message';
import { messagesAt, readMessage } from './chat_response';

/**
 * The count is the backend's own, so callers needn't add up messages themselves.
 */
export interface SentMessage {
  readonly message: ChatMessage;
  readonly sentToday: number;
  readonly mission: Mission | undefined;
}

/**
 * Page numbers only fit together if all requests for a list use the same size.
 */
const pageSize = 50;

/**
 * The app's code, the backend's exact wording and the status. The wording is data from the backend
 * and must not be polished or translated.
 */
const sendRefusals = [
  ['blockedUser', 'You are in a blocking relationship with the author.', 403],
  ['limitExceeded', 'The number of chats has exceeded the limit.', 400],
] as const;

export class ChatRepository {
  constructor(private readonly client: AppHttpClient) {}

  /** Later pages contain older messages. */
  getChatMessages(page: number, roomId: string): Promise<Result<readonly ChatMessage[]>> {
    const query = `room_id=${encodeURIComponent(roomId)}&page=${page}&page_size=${pageSize}`;
    return resultOf(async () =>
      messagesAt(await this.client.get(`chat/list/?${query}`), 'results'),
    );
  }

  /** The reply arrives on the chat channel, never in the answer. */
  sendChatMessage(text: string, roomId: string): Promise<Result<SentMessage>> {
    // Only the id and the time are read from the answer; the text is the one passed in.
    const request = resultOf(async () => {
      const requestBody = { chatroom_id: roomId, text };
      const answer = await this.client.post('chat/post/accept/', { requestBody });
      return {
        message: readMessage(answer, { text, isMe: true }),
        sentToday: integerAt(answer, 'chat_count_today'),
        mission: missionOf(answer),
      };
    });
    return withRefusalCode(request, sendRefusals);
  }

  /** Tells the character what it should have said. */
  feedbackToMessage(chatId: string, text: string): Promise<Result<void>> {
    return resultOf(async () => {
      const path = `chat/chat/${encodeURIComponent(chatId)}/`;
      const form = { fixed_text: text };
      // Checks the status alone, so a body that isn't JSON does no harm.
      expectStatus(await this.client.request(path, { method: 'PATCH', form }));
    });
  }

  markAsRead(roomId: string): Promise<Result<void>> {
    return resultOf(async () => {
      const form = { requestBody: { chatroom_id: roomId }, enableJsonEncode: false };
      await this.client.post('chat/alreadyread/', form);
    });
  }
}

export const chatRepositoryProvider = provider(
  (ref) => new ChatRepository(ref.watch(appHttpClientProvider)),
  { name: 'chatRepositoryProvider' },
);
