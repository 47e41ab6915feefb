/*
 * Turns the JSON of the chat requests and the frames of the channel into domain objects. Messages
 * from every source end in readMessage, so the same message has the same id and time however it
 * arrived. Optional keys get a default here, which spares the rest of the chat code from handling
 * them.
 */
import {
  flagAt,
  type JsonMap,
  jsonMap,
  listAt,
  numberAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import { parseDate } from '@/shared/utils/dates';
import type { ChatFrame, ChatMessage } from '../domain/chat_message';
import type { ChatRoom, ChatRoomDetail, ChatRoomList } from '../domain/chat_room';

export function readChatRoomList(json: JsonMap): ChatRoomList {
  // A count that is absent, fractional or a string such as "12" becomes 0 and doesn't make the
  // whole list fail.
  const count = json.chat_count_today;
  return {
    rooms: listAt(json, 'chatrooms', (room) => readChatRoom(jsonMap(room))),
    sentToday: Number.isInteger(count) ? Number(count) : 0,
  };
}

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

export function readChatRoomDetail(json: JsonMap): ChatRoomDetail {
  return {
    roomIcon: textAt(json, 'room_icon'),
    characterId: characterIdFromJson(json.character_id),
    authorUsername: textAt(json, 'author_username'),
    isMe: flagAt(json, 'is_me'),
    isNeedToFollow: flagAt(json, 'is_need_to_follow'),
    isUse: flagAt(json, 'is_use'),
  };
}

/** The backend sends it as a number or as a string. */
function characterIdFromJson(value: unknown): number {
  // Both 42 and "42" give 42, while null, "4.5" and "" give 0, the id that emptyChatRoomDetail
  // also has.
  return /^[+-]?\d+$/.test(String(value)) ? Number(value) : 0;
}

export function messagesAt(json: JsonMap, key: string): readonly ChatMessage[] {
  return listAt(json, key, (item) => {
    const message = jsonMap(item);
    return readMessage(message, {
      text: textAt(message, 'text'),
      avatarImageUrl: optionalTextAt(message, 'avatar_image_url') ?? '',
      // The backend's own "is_me" is unreliable.
      isMe: optionalTextAt(message, 'author_name') !== undefined,
    });
  });
}

/** The history, the frames and the answers to sends use the same keys for the id and the time. */
export function readMessage(
  json: JsonMap,
  said: Pick<ChatMessage, 'text' | 'isMe' | 'avatarImageUrl'>,
): ChatMessage {
  // Used as contentId too, which lets a list recognise a reply from the channel when the history
  // repeats it.
  const chatId = textAt(json, 'chat_id');
  return {
    ...said,
    contentId: chatId,
    chatId,
    createdAt: parseDate(textAt(json, 'created_at')),
  };
}

export function readChatFrame(text: string): ChatFrame {
  // Frames keep the words under "message", the history under "text". The channel brings only
  // replies, hence isMe is false.
  const json = jsonMap(JSON.parse(text));
  return {
    roomId: textAt(json, 'room'),
    reply: readMessage(json, { text: textAt(json, 'message'), isMe: false }),
  };
}
