import { restrictedAccounts } from '../seed/relations';
import { seededUser } from './users';
import { area } from './world';

interface Restriction {
  /** 0 is a warning, 1 to 3 freeze the account, 9999 is no restriction. */
  readonly warning_type: number;
  readonly warnings_count: number | null;
  readonly restrict_until: string | null;
  /** The number of the reason, whose text is in the remote configuration. */
  readonly cause: number;
}

export const WARNING = 0;

const NONE: Restriction = {
  warning_type: 9999,
  warnings_count: 0,
  restrict_until: null,
  cause: 0,
};

class Restrictions {
  private readonly byUser = new Map<number, Restriction>();

  of(userId: number): Restriction {
    return this.byUser.get(userId) ?? NONE;
  }

  isFrozen(userId: number, now: number): boolean {
    const { warning_type: type, restrict_until: until } = this.of(userId);
    return type >= 1 && type <= 3 && (until === null || Date.parse(until) > now);
  }

  set(userId: number, restriction: Partial<Restriction>): Restriction {
    const changed = { ...NONE, ...restriction };
    this.byUser.set(userId, changed);
    return changed;
  }
}

export const restrictions = area((world) => {
  const all = new Restrictions();
  for (const username of restrictedAccounts) {
    all.set(seededUser(world, username).id, { warning_type: 2, warnings_count: 2, cause: 3 });
  }
  return all;
});
