import { DAY } from '../clock';
import { contests as seededContests, voteItems } from '../seed/contests';
import { area, type World } from './world';

interface Period {
  readonly start: number;
  readonly end: number;
}

export interface Contest {
  readonly id: string;
  readonly name: string;
  readonly period: Period;
  readonly entries: Period;
  readonly display: Period;
}

/** Contests and the items that people hold to vote in them. */
class Contests {
  readonly all: readonly Contest[];
  private readonly held = new Map<string, number>();

  constructor(private readonly world: World) {
    const period = ([start, end]: readonly [number, number]) => ({
      start: world.startedAt + start * DAY,
      end: world.startedAt + end * DAY,
    });
    this.all = seededContests.map(({ id, name, days, entryDays, displayDays }) => ({
      id,
      name,
      period: period(days),
      entries: period(entryDays),
      display: period(displayDays),
    }));
  }

  active(): readonly Contest[] {
    return this.all.filter(({ period }) => this.isNow(period));
  }

  takesEntries(): boolean {
    return this.all.some(({ entries }) => this.isNow(entries));
  }

  itemsOf(userId: number) {
    return voteItems.map((item) => ({ ...item, quantity: this.quantity(userId, item.id) }));
  }

  /** The day's items, while a contest takes entries. */
  grantDaily(userId: number) {
    if (!this.takesEntries()) return [];
    const granted = voteItems.filter((item) => item.daily > 0);
    for (const item of granted) this.add(userId, item.id, item.daily);
    return granted.map((item) => ({ ...item, quantity: item.daily }));
  }

  add(userId: number, itemId: string, count: number): void {
    this.held.set(`${userId} ${itemId}`, this.quantity(userId, itemId) + count);
  }

  private quantity(userId: number, itemId: string): number {
    return this.held.get(`${userId} ${itemId}`) ?? 0;
  }

  private isNow({ start, end }: Period): boolean {
    const now = this.world.clock.now();
    return start <= now && now < end;
  }
}

export const contests = area((world) => new Contests(world));
