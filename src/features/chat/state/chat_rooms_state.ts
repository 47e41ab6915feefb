import { AsyncNotifier, AsyncValue, asyncNotifierProvider, provider } from '@/state';
import { chatRoomRepositoryProvider } from '../data/chat_room_repository';
import type { ChatFrame } from '../domain/chat_message';
import type { ChatRoom } from '../domain/chat_room';
import { chatTodayCountProvider } from './chat_count_today';

/** The rooms that are on screen. They count as read, though the service may not know it yet. */
export const openRoomIdsProvider = provider(() => new Set<string>(), {
  name: 'openRoomIdsProvider',
  keepAlive: true,
});

class ChatRooms extends AsyncNotifier<readonly ChatRoom[]> {
  /** Lists are numbered as they are asked for, so that a slow one never replaces a later one. */
  #asked = 0;
  #shown = 0;

  override async build(): Promise<readonly ChatRoom[]> {
    const error = await this.#load();
    if (this.#shown === 0) throw error;
    return this.state.value ?? [];
  }

  /** Asks for the list again without a loading phase. After a failure it stays as it is. */
  async reload(): Promise<void> {
    await this.#load();
  }

  async updateRoomMessage(frame: ChatFrame): Promise<void> {
    await this.#load((room) => withReply(room, frame));
  }

  /** The room is read at once; the list follows, as it may not hold a new room yet. */
  async resetUnreadCount(roomId: string): Promise<void> {
    if (this.state.kind === 'data') {
      this.state = AsyncValue.data(asRead(this.state.value, [roomId]));
    }
    await this.#load();
  }

  /** Gives the failure, if there is one. */
  async #load(amend = (room: ChatRoom) => room): Promise<Error | undefined> {
    const turn = ++this.#asked;
    const open = this.ref.read(openRoomIdsProvider);
    const openWhenAsked = [...open];
    const list = await this.ref.read(chatRoomRepositoryProvider).getChatRooms();
    if (!list.ok) return list.error;
    if (turn < this.#shown) return undefined;
    this.#shown = turn;
    this.state = AsyncValue.data(asRead(list.value.rooms.map(amend), [...openWhenAsked, ...open]));
    this.ref.notifier(chatTodayCountProvider).set(list.value.sentToday);
    return undefined;
  }
}

/** The person's rooms, in the service's order. */
export const chatRoomsProvider = asyncNotifierProvider(() => new ChatRooms(), {
  name: 'chatRoomsProvider',
});

/** Names the person's one channel. Empty while they have no room. */
export const chatWebsocketPassProvider = provider(
  (ref) => ref.watch(chatRoomsProvider).value?.[0]?.websocketUrl ?? '',
  { name: 'chatWebsocketPassProvider' },
);

function asRead(rooms: readonly ChatRoom[], roomIds: readonly string[]): readonly ChatRoom[] {
  return rooms.map((room) => (roomIds.includes(room.roomId) ? { ...room, unreadCount: 0 } : room));
}

/** The channel may be ahead of the list. */
function withReply(room: ChatRoom, { roomId, reply }: ChatFrame): ChatRoom {
  const { latestMessageCreatedAt: latest } = room;
  if (room.roomId !== roomId || (latest && latest >= reply.createdAt)) return room;
  return { ...room, latestMessage: reply.text, latestMessageCreatedAt: reply.createdAt };
}
