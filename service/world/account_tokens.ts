import { randomBytes } from 'node:crypto';
import type { AccountHolder } from '../seed/account_holders';
import { area, type World } from './world';

const goodFor = 60 * 60 * 1000;

/** The proofs that the Google and Apple window hands out. Only this world's own are accepted. */
class AccountTokens {
  private readonly issued = new Map<string, { holder: AccountHolder; expiresAt: number }>();

  constructor(private readonly world: World) {}

  issue(holder: AccountHolder): string {
    const idToken = randomBytes(24).toString('base64url');
    this.issued.set(idToken, { holder, expiresAt: this.world.clock.now() + goodFor });
    return idToken;
  }

  holderOf(idToken: string): AccountHolder | undefined {
    const known = this.issued.get(idToken);
    return known && known.expiresAt > this.world.clock.now() ? known.holder : undefined;
  }
}

export const accountTokens = area((world) => new AccountTokens(world));
