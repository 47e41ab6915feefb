import { area } from './world';

export interface Restriction {
  /** 0 a warning, 1 to 3 the account may not be used, 9999 none. */
  readonly warning_type: number;
  readonly warnings_count: number | null;
  readonly restrict_until: string | null;
  /** The number of a reason in the remote configuration. */
  readonly cause: number;
}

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

  set(userId: number, restriction: Partial<Restriction>): Restriction {
    const changed = { ...NONE, ...restriction };
    this.byUser.set(userId, changed);
    return changed;
  }
}

export const restrictions = area(() => new Restrictions());
