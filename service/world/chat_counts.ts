/*
 * Counts each person's messages per day and tells when the daily limit is reached. A count is
 * stored with the number of its day and reads as 0 on any other day, so nothing has to reset it at
 * the turn.
 */
import { DAY, HOUR } from '../clock';
import type { User } from './users';
import { area, type World } from './world';

const DAILY_LIMIT = 150;
/** For chats, a day starts at 20:00 UTC. */
const DAY_BEGINS = 20 * HOUR;

/** The number of messages that people have sent today. */
class ChatCounts {
  private readonly counts = new Map<number, { readonly day: number; readonly count: number }>();

  constructor(private readonly world: World) {}

  of(userId: number): number {
    const counted = this.counts.get(userId);
    return counted?.day === this.today() ? counted.count : 0;
  }

  set(userId: number, count: number): void {
    this.counts.set(userId, { day: this.today(), count: Math.max(0, count) });
  }

  /** Returns the new count. */
  change(userId: number, by: number): number {
    this.set(userId, this.of(userId) + by);
    return this.of(userId);
  }

  isSpent(user: User): boolean {
    return !user.isStaff && this.of(user.id) >= DAILY_LIMIT;
  }

  private today(): number {
    // At 19:00 UTC the result is still yesterday's number; from 20:00 it is today's.
    return Math.floor((this.world.clock.now() - DAY_BEGINS) / DAY);
  }
}

export const chatCounts = area((world) => new ChatCounts(world));
