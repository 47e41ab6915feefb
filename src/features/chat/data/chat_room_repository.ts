import { type Result, resultOf } from '@/shared/domain/result';
import {
  type JsonMap,
  jsonMap,
  listAt,
  numberAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { parseDate } from '@/shared/utils/dates';
import { provider } from '@/state';
import type { ChatRoom } from '../domain/chat_room';

export class ChatRoomRepository {
  constructor(private readonly client: AppHttpClient) {}

  getChatRooms(): Promise<Result<readonly ChatRoom[]>> {
    return resultOf(async () => {
      const answer = await this.client.post('chat/chatroom/list/', { enableJsonEncode: false });
      return listAt(answer, 'chatrooms', (room) => readChatRoom(jsonMap(room)));
    });
  }

  /** Gives the id of the new room. */
  createChatRoom(characterId: number): Promise<Result<string>> {
    return resultOf(async () => {
      const form = { requestBody: { character_id: characterId }, enableJsonEncode: false };
      return textAt(await this.client.post('chat/chatroom/create/', form), 'room_id');
    });
  }
}

export const chatRoomRepositoryProvider = provider(
  (ref) => new ChatRoomRepository(ref.watch(appHttpClientProvider)),
  { name: 'chatRoomRepositoryProvider' },
);

function readChatRoom(json: JsonMap): ChatRoom {
  const latestTime = optionalTextAt(json, 'latest_chat_created_at');
  return {
    roomId: textAt(json, 'chatroom_id'),
    avatarName: textAt(json, 'avatar_name'),
    userImageUrl: textAt(json, 'avatar_image_url'),
    latestMessage: optionalTextAt(json, 'latest_chat') ?? '',
    latestMessageCreatedAt: latestTime === undefined ? undefined : parseDate(latestTime),
    unreadCount: Math.trunc(numberAt(json, 'unread_count')),
    websocketUrl: textAt(json, 'websocket_url'),
  };
}
