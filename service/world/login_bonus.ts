/*
 * Hands out the daily gift and keeps the login times from which streaks and the number of active
 * days are computed. `take` first goes through the reasons to give nothing, and only then records
 * the login, pays into the wallet, grants vote items and advances the login mission. The device
 * check uses what `devices` knows about the account, so the device has to be registered before
 * `take` is called.
 */
import { DAY } from '../clock';
import { seededProgress } from '../seed/missions';
import { configuration } from './configuration';
import { contests } from './contests';
import { devices } from './devices';
import { missions } from './missions';
import { settings } from './settings';
import { seededUser, type User } from './users';
import { wallet } from './wallet';
import { area, type World } from './world';

const BONUS_HOURS = 72;
const LOGIN_BONUS = 20;
/** The number of days on which a new account gets the rookie bonus. */
const ROOKIE_DAYS = 30;

/** The gift for the first start of each day. Days start at midnight UTC. */
class LoginBonus {
  /**
   * Holds at most one time for each day from `take`, which is why `days` can simply return the
   * length.
   */
  private readonly logins = new Map<number, number[]>();
  /**
   * Remembers only the latest taker for each device. That is enough, because only today's entry is
   * ever compared.
   */
  private readonly takenOnDevice = new Map<
    string,
    { readonly day: number; readonly userId: number }
  >();

  constructor(private readonly world: World) {}

  /**
   * Today's gift; undefined if already taken, 'another user' if another account took it on this
   * device.
   */
  take(user: User) {
    // With the bonus switched off, the login isn't recorded either, so it adds nothing to a
    // streak.
    if (!settings(this.world).dailyBonus) return undefined;
    const now = this.world.clock.now();
    const day = Math.floor(now / DAY);
    const logins = this.logins.get(user.id) ?? [];
    if (logins.some((login) => Math.floor(login / DAY) === day)) return undefined;
    const device = devices(this.world).of(user.id);
    const taken = device === undefined ? undefined : this.takenOnDevice.get(device);
    // This return also comes before the login is recorded, so the day doesn't count for the second
    // account.
    if (taken?.day === day && taken.userId !== user.id) return 'another user' as const;

    if (device !== undefined) this.takenOnDevice.set(device, { day, userId: user.id });
    // Must come before the call of `streak` below, which starts from today and would find a length
    // of 0 without this login.
    logins.push(now);
    this.logins.set(user.id, logins);
    const gifts: [string, number][] = [['Login Bonus', LOGIN_BONUS]];
    const expiresAt = wallet(this.world).grant(user.id, 'LOGIN_BONUS', LOGIN_BONUS, BONUS_HOURS);
    // The age is measured from the creation time, not in calendar days. An account exactly 30 days
    // old no longer gets the bonus.
    if (now - user.createdAt < ROOKIE_DAYS * DAY) {
      const rookie = configuration(this.world).number('rookie_bonus');
      gifts.push(['Rookie Bonus', rookie]);
      wallet(this.world).grant(user.id, 'ROOKIE_BONUS', rookie, BONUS_HOURS);
    }
    return {
      gifts,
      expiresAt,
      voteItems: contests(this.world).grantDaily(user.id),
      loginDates: logins.map((login) => new Date(login).toISOString()),
      mission: missions(this.world).advance(user.id, 'CONSECUTIVE_LOGIN', streak(logins, day)),
    };
  }

  /** The number of days on which somebody has started the client. */
  days(userId: number): number {
    return this.logins.get(userId)?.length ?? 0;
  }

  seed(user: User, logins: readonly number[]): void {
    this.logins.set(user.id, [...logins]);
  }
}

function streak(logins: readonly number[], today: number): number {
  const days = new Set(logins.map((login) => Math.floor(login / DAY)));
  let length = 0;
  // Counts back from today until a day is missing: with logins on days 97, 99 and 100 and today
  // being 100, the streak is 2.
  while (days.has(today - length)) length += 1;
  return length;
}

export const loginBonus = area((world) => {
  const bonus = new LoginBonus(world);
  for (const { username, loginDaysAgo } of seededProgress) {
    // Seeded logins pay nothing, but a 0 in `loginDaysAgo` means that today's gift is already
    // taken.
    const logins = loginDaysAgo.map((days) => world.startedAt - days * DAY);
    bonus.seed(seededUser(world, username), logins);
  }
  return bonus;
});
