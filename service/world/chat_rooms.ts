import { randomUUID } from 'node:crypto';
import type { Character } from './characters';
import { area } from './world';

/** Where one person talks with one character. It outlives the character. */
export interface ChatRoom {
  readonly id: string;
  readonly userId: number;
  readonly character: Character;
}

class ChatRooms {
  private readonly rooms: ChatRoom[] = [];

  /** The newest first. */
  of(userId: number): readonly ChatRoom[] {
    return this.rooms.filter((room) => room.userId === userId);
  }

  between(userId: number, character: Character): ChatRoom | undefined {
    return this.of(userId).find((room) => room.character === character);
  }

  add(userId: number, character: Character): ChatRoom {
    const room = { id: randomUUID(), userId, character };
    this.rooms.unshift(room);
    return room;
  }
}

export const chatRooms = area(() => new ChatRooms());
