/*
 * Holds a purse per person with expiring blue grants, orange diamonds and free tickets. The
 * methods reach it through `purse`, which first adds the tickets that are due, drops spent or
 * expired grants and sorts the rest by expiry. Nothing runs on a timer: time takes effect at the
 * next access. A charge returns a `Payment` that records what was taken from where, and `refund`
 * needs exactly that record to put it back.
 */
import { DAY, HOUR } from '../clock';
import { seededPurses } from '../seed/purses';
import { configuration } from './configuration';
import { levels } from './levels';
import { seededUser } from './users';
import { area, type World } from './world';
import { xLinks } from './x_links';

export type RewardType =
  | 'LOGIN_BONUS'
  | 'ROOKIE_BONUS'
  | 'LEVEL_UP_BONUS'
  | 'FOLLOW_MISSION_BONUS'
  | 'FAVORITE_MISSION_BONUS'
  | 'CREATE_THEME_MISSION_BONUS'
  | 'POST_MISSION_BONUS'
  | 'REGISTER_CHARACTER_MISSION_BONUS'
  | 'SEND_CHAT_MISSION_BONUS'
  | 'EDIT_PROFILE_MISSION_BONUS'
  | 'CONSECUTIVE_LOGIN_MISSION_BONUS'
  | 'POST_INVITER_MISSION_BONUS'
  | 'POST_INVITEE_MISSION_BONUS';

interface Grant {
  readonly rewardType: RewardType;
  readonly expiresAt: number;
  count: number;
}

interface Purse {
  /** Blue diamonds, in grants that expire separately. The first to expire is spent first. */
  grants: Grant[];
  orange: number;
  tickets: number;
  /** The last refill of free tickets, as a number of intervals since the epoch. */
  refill: number;
}

/** What was charged for an order, so that it can be refunded. */
export interface Payment {
  readonly userId: number;
  readonly tickets: number;
  readonly blue: readonly Readonly<Grant>[];
  readonly orange: number;
}

/** Diamonds and free tickets. */
class Wallet {
  private readonly purses = new Map<number, Purse>();

  constructor(private readonly world: World) {}

  grant(userId: number, rewardType: RewardType, count: number, hours: number): number {
    const expiresAt = this.world.clock.now() + hours * HOUR;
    this.purse(userId).grants.push({ rewardType, count, expiresAt });
    return expiresAt;
  }

  balance(userId: number) {
    const { grants, orange, tickets } = this.purse(userId);
    return {
      exp: grants.reduce((sum, grant) => sum + grant.count, 0),
      super: orange,
      ticket: tickets,
      ticket_max: this.ticketLimit(userId),
    };
  }

  grants(userId: number) {
    return this.purse(userId).grants.map(({ expiresAt, count, rewardType }) => ({
      exp: new Date(expiresAt).toISOString(),
      count,
      reward_type: rewardType,
    }));
  }

  set(userId: number, values: { exp?: number; super?: number; ticket?: number }): void {
    const purse = this.purse(userId);
    // A given `exp` replaces all blue grants by a single one that lasts 72 hours; 0 leaves none.
    // Values that are left out stay as they are.
    if (values.exp !== undefined) {
      purse.grants = [];
      if (values.exp > 0) this.grant(userId, 'LOGIN_BONUS', values.exp, 72);
    }
    purse.orange = values.super ?? purse.orange;
    purse.tickets = values.ticket ?? purse.tickets;
  }

  /**
   * Charges tickets if there are enough, otherwise diamonds. Returns undefined if neither suffice.
   */
  charge(userId: number, diamonds: number, tickets: number): Payment | undefined {
    // A free order gets an empty payment, because undefined would mean that the person can't pay.
    if (diamonds < 1) return { userId, tickets: 0, blue: [], orange: 0 };
    const purse = this.purse(userId);
    // Tickets and diamonds are never mixed: with 1 ticket left and a price of 2, the whole order
    // is paid in diamonds.
    if (tickets > 0 && purse.tickets >= tickets) {
      purse.tickets -= tickets;
      return { userId, tickets, blue: [], orange: 0 };
    }
    return this.chargeDiamonds(userId, diamonds);
  }

  chargeDiamonds(userId: number, diamonds: number): Payment | undefined {
    const purse = this.purse(userId);
    const { exp, super: orange } = this.balance(userId);
    // This check comes before any change, so a refused charge takes nothing.
    if (exp + orange < diamonds) return undefined;
    // `open` is what remains to be paid. For 18 diamonds from grants of 5 and 10, the loop leaves
    // 3, which are taken from the orange ones.
    let open = diamonds;
    const blue: Grant[] = [];
    for (const grant of purse.grants) {
      const count = Math.min(grant.count, open);
      // Grants in a purse have a count above 0 here, so 0 means that nothing is left to pay.
      if (count === 0) break;
      grant.count -= count;
      open -= count;
      // The copy holds the amount taken and the grant's expiry, which a refund restores.
      blue.push({ ...grant, count });
    }
    purse.orange -= open;
    return { userId, tickets: 0, blue, orange: open };
  }

  /** Undoes a payment. Diamonds that would expire at once stay valid for another day. */
  refund({ userId, tickets, blue, orange }: Payment): void {
    const purse = this.purse(userId);
    const earliest = this.world.clock.now() + DAY;
    // This can exceed the limit. `purse` adds tickets only below the limit and doesn't cut a
    // surplus.
    purse.tickets += tickets;
    purse.orange += orange;
    purse.grants.push(
      ...blue.map((grant) => ({ ...grant, expiresAt: Math.max(grant.expiresAt, earliest) })),
    );
  }

  /** A linked X account raises the limit by one. */
  private ticketLimit(userId: number): number {
    return levels(this.world).ticketLimit(userId) + Number(xLinks(this.world).isLinked(userId));
  }

  private purse(userId: number): Purse {
    const now = this.world.clock.now();
    const hours = configuration(this.world).number('ticket_interval_hours');
    const interval = (hours > 0 ? hours : 2) * HOUR;
    // Refills fall on fixed multiples of the interval, not a full interval after a ticket was
    // spent. With 2 hours, a ticket spent at 3:59 UTC is replaced at 4:00.
    const refill = Math.floor(now / interval);
    const limit = this.ticketLimit(userId);
    // A new purse starts with full tickets.
    const purse = this.purses.get(userId) ?? { grants: [], orange: 0, tickets: limit, refill };
    this.purses.set(userId, purse);
    if (purse.tickets < limit) {
      // One ticket is added per interval passed: 1 ticket and 3 intervals make 4, or 3 if that is
      // the limit. A longer interval in the configuration can make the difference negative, which
      // must not take tickets away.
      purse.tickets = Math.min(limit, purse.tickets + Math.max(0, refill - purse.refill));
    }
    // This is also updated when the tickets are full, so that time spent at the limit doesn't
    // count later.
    purse.refill = refill;
    purse.grants = purse.grants
      .filter((grant) => grant.count > 0 && grant.expiresAt > now)
      .sort((a, b) => a.expiresAt - b.expiresAt);
    return purse;
  }
}

export const wallet = area((world) => {
  const purses = new Wallet(world);
  for (const { username, blue, orange } of seededPurses) {
    const owner = seededUser(world, username);
    purses.set(owner.id, { super: orange });
    for (const [rewardType, count, hours] of blue) {
      purses.grant(owner.id, rewardType, count, hours);
    }
  }
  return purses;
});
