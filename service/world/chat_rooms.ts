import { randomUUID } from 'node:crypto';
import { type SeededChat, seededChats } from '../seed/chats';
import { type Character, characters } from './characters';
import { seededUser } from './users';
import { area, type World } from './world';

const MINUTE = 60 * 1000;
/** The time between a seeded reply and the next message, so that a long chat spans several days. */
const SEEDED_PAUSE = 75 * MINUTE;

export interface ChatMessage {
  readonly id: string;
  readonly isReply: boolean;
  readonly createdAt: number;
  text: string;
  isCorrected: boolean;
}

/** The chat of one person with one character. It outlives the character. */
export class ChatRoom {
  readonly id = randomUUID();
  /** Newest first. */
  messages: ChatMessage[] = [];
  unreadCount = 0;

  constructor(
    readonly userId: number,
    readonly character: Character,
    private readonly createdAt: number,
  ) {}

  get lastUsedAt(): number {
    return this.messages[0]?.createdAt ?? this.createdAt;
  }

  /** Messages of a room never have the same time, so they can be sorted by it. */
  add(text: string, isReply: boolean, now: number): ChatMessage {
    const createdAt = Math.max(now, (this.messages[0]?.createdAt ?? 0) + 1);
    const message = { id: randomUUID(), text, isReply, createdAt, isCorrected: false };
    this.messages.unshift(message);
    return message;
  }

  /** Adds older messages to the room. Their lines alternate, starting with the person. */
  addEarlier(lines: readonly string[], count: number, lastAt: number): void {
    let createdAt = lastAt;
    for (let index = count - 1; index >= 0; index--) {
      const isReply = index % 2 === 1;
      const text = lines[index % lines.length] ?? '';
      this.messages.push({ id: randomUUID(), text, isReply, createdAt, isCorrected: false });
      createdAt -= isReply ? MINUTE : SEEDED_PAUSE;
    }
  }

  archive(): void {
    this.messages = [];
    this.unreadCount = 0;
  }
}

class ChatRooms {
  private readonly rooms: ChatRoom[] = [];

  constructor(private readonly world: World) {}

  /** Last used first. */
  of(userId: number): readonly ChatRoom[] {
    return this.rooms
      .filter((room) => room.userId === userId)
      .sort((a, b) => b.lastUsedAt - a.lastUsedAt);
  }

  between(userId: number, character: Character): ChatRoom | undefined {
    return this.of(userId).find((room) => room.character === character);
  }

  add(userId: number, character: Character, createdAt = this.world.clock.now()): ChatRoom {
    const room = new ChatRoom(userId, character, createdAt);
    this.rooms.push(room);
    return room;
  }
}

function seedRoom(world: World, rooms: ChatRooms, chat: SeededChat): void {
  const { lines, length = lines.length, unread = [] } = chat;
  const character = characters(world)
    .all()
    .find(({ name }) => name === chat.character);
  if (!character) throw new Error(`Nobody in seed/characters.ts is called ${chat.character}`);
  const lastAt = world.startedAt - chat.minutesAgo * MINUTE;
  const room = rooms.add(seededUser(world, 'hana_draws').id, character, lastAt);
  room.addEarlier(lines, length, lastAt);
  for (const text of unread) room.add(text, true, lastAt);
  room.unreadCount = unread.length;
  if (chat.isCharacterDeleted) characters(world).remove(character);
}

export const chatRooms = area((world) => {
  const rooms = new ChatRooms(world);
  for (const chat of seededChats) seedRoom(world, rooms, chat);
  return rooms;
});
