import { randomBytes } from 'node:crypto';
import { type User, users } from './users';
import { area, type World } from './world';

/** Sign-ins with accounts of other providers, from their window to the service's own tokens. */
class OutsideAccounts {
  private readonly idTokens = new Map<string, string>();

  /** What the provider's window hands to the client. */
  issueIdToken(email: string): string {
    const token = `id.${randomBytes(18).toString('base64url')}`;
    this.idTokens.set(token, email);
    return token;
  }

  emailOf(idToken: string): string | undefined {
    return this.idTokens.get(idToken);
  }
}

export const outsideAccounts = area(() => new OutsideAccounts());

/** The account of an address that has been proved to belong to its owner. */
export function confirmedAccount(world: World, email: string): User | undefined {
  const user = users(world).withEmail(email);
  return user?.isConfirmed ? user : undefined;
}

/** A new account gets a user name of its own, which its owner can change. */
export function createAccount(
  world: World,
  values: Pick<User, 'email' | 'password' | 'language'> & Partial<User>,
): User {
  // Whoever gave up before the code may start over with the same address.
  const abandoned = users(world).withEmail(values.email);
  if (abandoned) users(world).remove(abandoned);
  const wanted = values.email.split('@')[0]?.replace(/[^a-z0-9_.]/gi, '') || 'user';
  let username = wanted;
  while (users(world).withName(username)) {
    username = `${wanted}${randomBytes(2).toString('hex')}`;
  }
  return users(world).add({ ...values, username });
}
