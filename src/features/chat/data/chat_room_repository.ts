/*
 * Lists, opens, creates and empties chat rooms. Each method wraps one request in resultOf and
 * leaves the reading of larger answers to chat_response. The id from the list or from
 * createChatRoom is what the other methods expect.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { textAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { ChatMessage } from '../domain/chat_message';
import type { ChatRoomDetail, ChatRoomList } from '../domain/chat_room';
import { messagesAt, readChatRoomDetail, readChatRoomList } from './chat_response';

/**
 * Both parts come from one answer and show the same moment. A reply that came later is in neither.
 */
interface OpenedRoom {
  readonly detail: ChatRoomDetail;
  /** The first page of its messages. */
  readonly chatList: readonly ChatMessage[];
}

export class ChatRoomRepository {
  constructor(private readonly client: AppHttpClient) {}

  /**
   * Also the source of today's count: a refill reads it here before paying.
   */
  getChatRooms(): Promise<Result<ChatRoomList>> {
    return resultOf(async () =>
      readChatRoomList(await this.client.post('chat/chatroom/list/', { enableJsonEncode: false })),
    );
  }

  getChatRoom(roomId: string): Promise<Result<OpenedRoom>> {
    return resultOf(async () => {
      const answer = await this.client.get(`chat/chatroom/${encodeURIComponent(roomId)}`);
      return { detail: readChatRoomDetail(answer), chatList: messagesAt(answer, 'chat_list') };
    });
  }

  /** Returns the id of the new room. */
  createChatRoom(characterId: number): Promise<Result<string>> {
    return resultOf(async () => {
      const form = { requestBody: { character_id: characterId }, enableJsonEncode: false };
      // This answer calls the id "room_id", whereas the list calls it "chatroom_id".
      return textAt(await this.client.post('chat/chatroom/create/', form), 'room_id');
    });
  }

  /** Deletes the messages and keeps the room. */
  deleteChatHistory(roomId: string): Promise<Result<void>> {
    return resultOf(async () => {
      const form = { requestBody: { chatroom_id: roomId }, enableJsonEncode: false };
      await this.client.post('chat/archive/', form);
    });
  }
}

/**
 * Watched, so a new HTTP client leads to a new repository.
 */
export const chatRoomRepositoryProvider = provider(
  (ref) => new ChatRoomRepository(ref.watch(appHttpClientProvider)),
  { name: 'chatRoomRepositoryProvider' },
);
