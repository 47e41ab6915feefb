/*
 * Turns the seeded contests into periods on the world's clock and keeps how many voting items each
 * person holds. The contests are fixed once constructed, and whether one is active or over is
 * worked out from the clock at each call. Seeded and daily items both go through `add`, which
 * raises the held quantity.
 */
import { DAY } from '../clock';
import { heldItems, contests as seededContests, voteItems } from '../seed/contests';
import { seededUser } from './users';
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
  /** The number of participants without an account here. They have 1, 2, 3… points. */
  readonly outsiders: number;
}

/** Contests, and the items that people use to vote. */
class Contests {
  readonly all: readonly Contest[];
  private readonly held = new Map<string, number>();

  constructor(private readonly world: World) {
    // Days are relative to the start of the world: [-2, 5] began two days before it and ends five
    // days after.
    const period = ([start, end]: readonly [number, number]) => ({
      start: world.startedAt + start * DAY,
      end: world.startedAt + end * DAY,
    });
    this.all = seededContests.map(({ id, name, days, entryDays, displayDays, outsiders }) => ({
      id,
      name,
      period: period(days),
      entries: period(entryDays),
      display: period(displayDays),
      outsiders,
    }));
  }

  get(id: string): Contest | undefined {
    return this.all.find((contest) => contest.id === id);
  }

  active(): readonly Contest[] {
    return this.all.filter(({ period }) => this.isNow(period));
  }

  over(): readonly Contest[] {
    return this.all.filter(({ period }) => period.end <= this.world.clock.now());
  }

  isNow({ start, end }: Period): boolean {
    const now = this.world.clock.now();
    // The end is exclusive, so at that very moment a contest is already over and no longer active.
    return start <= now && now < end;
  }

  itemsOf(userId: number) {
    return voteItems.map((item) => ({ ...item, quantity: this.quantity(userId, item.id) }));
  }

  /** Gives a person the day's items, if a contest is open for votes. */
  grantDaily(userId: number) {
    // Only the first active contest counts, even if several overlap.
    const [contest] = this.active();
    if (contest === undefined) return [];
    const daysLeft = (contest.period.end - this.world.clock.now()) / DAY;
    // With 2.5 days left, an item with `lastDays` 3 is granted and one with 2 is not yet. Items
    // without `lastDays` are granted on every day.
    const granted = voteItems.filter(({ lastDays = Infinity }) => daysLeft <= lastDays);
    for (const item of granted) this.add(userId, item.id, item.daily);
    // The quantity here is what was just given, while `itemsOf` reports the total held.
    return granted.map((item) => ({ ...item, quantity: item.daily }));
  }

  add(userId: number, itemId: string, count: number): void {
    this.held.set(`${userId} ${itemId}`, this.quantity(userId, itemId) + count);
  }

  private quantity(userId: number, itemId: string): number {
    return this.held.get(`${userId} ${itemId}`) ?? 0;
  }
}

export const contests = area((world) => {
  const all = new Contests(world);
  for (const [username, counts] of Object.entries(heldItems)) {
    const { id } = seededUser(world, username);
    // Seeded counts match the vote items by position; a missing one is 0.
    for (const [index, item] of voteItems.entries()) all.add(id, item.id, counts[index] ?? 0);
  }
  return all;
});
