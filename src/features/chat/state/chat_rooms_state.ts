import { onUpdateCharacterStreamProvider } from '@/features/character/state/character_events';
import { hear } from '@/shared/model/hear';
import { AsyncNotifier, AsyncValue, asyncNotifierProvider, provider } from '@/state';
import { chatRoomRepositoryProvider } from '../data/chat_room_repository';
import type { ChatFrame } from '../domain/chat_message';
import type { ChatRoom } from '../domain/chat_room';
import { chatTodayCountProvider } from './chat_count_today';

/** The rooms that are on screen. They count as read, even if the service doesn't know it yet. */
export const openRoomIdsProvider = provider(() => new Set<string>(), {
  name: 'openRoomIdsProvider',
  keepAlive: true,
});

class ChatRooms extends AsyncNotifier<readonly ChatRoom[]> {
  /** Numbers the requests, so that a slow answer never replaces that of a later request. */
  #asked = 0;
  #shown = 0;

  override async build(): Promise<readonly ChatRoom[]> {
    hear(this.ref, onUpdateCharacterStreamProvider, () => void this.reload());
    const error = await this.#load();
    if (this.#shown === 0) throw error;
    return this.state.value ?? [];
  }

  /** Refetches the list without a loading phase. After a failure the old one stays. */
  async reload(): Promise<void> {
    await this.#load();
  }

  async updateRoomMessage(frame: ChatFrame): Promise<void> {
    await this.#load((room) => withReply(room, frame));
  }

  /** Marks the room as read at once, then refetches the list, which may lack a new room. */
  async resetUnreadCount(roomId: string): Promise<void> {
    if (this.state.kind === 'data') {
      this.state = AsyncValue.data(asRead(this.state.value, [roomId]));
    }
    await this.#load();
  }

  /** Returns the error, if any. */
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

/** The path of the person's only channel. Empty while they have no room. */
export const chatWebsocketPassProvider = provider(
  (ref) => ref.watch(chatRoomsProvider).value?.[0]?.websocketUrl ?? '',
  { name: 'chatWebsocketPassProvider' },
);

function asRead(rooms: readonly ChatRoom[], roomIds: readonly string[]): readonly ChatRoom[] {
  return rooms.map((room) => (roomIds.includes(room.roomId) ? { ...room, unreadCount: 0 } : room));
}

/** Applies a reply from the channel, which may be newer than the list. */
function withReply(room: ChatRoom, { roomId, reply }: ChatFrame): ChatRoom {
  const { latestMessageCreatedAt: latest } = room;
  if (room.roomId !== roomId || (latest && latest >= reply.createdAt)) return room;
  return { ...room, latestMessage: reply.text, latestMessageCreatedAt: reply.createdAt };
}
