import { randomBytes } from 'node:crypto';
import { LONGEST_USERNAME, type User, users } from './users';
import { area, type World } from './world';

/** Sign-ins with Google and Apple accounts, which are exchanged for the service's own tokens. */
class OutsideAccounts {
  private readonly idTokens = new Map<string, string>();

  /** What the provider's window returns to the client. */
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

/** The account for an e-mail address that the provider has verified. */
export function confirmedAccount(world: World, email: string): User | undefined {
  const user = users(world).withEmail(email);
  return user?.isConfirmed ? user : undefined;
}

/** A new account gets a generated user name, which its owner can change. */
export function createAccount(
  world: World,
  values: Pick<User, 'email' | 'password' | 'language'> & Partial<User>,
): User {
  // A sign-up that was given up before the code can be started again with the same address.
  const abandoned = users(world).withEmail(values.email);
  if (abandoned) users(world).remove(abandoned);
  const wanted = values.email.split('@')[0]?.replace(/[^a-z0-9_.]/gi, '') || 'user';
  let username = wanted.slice(0, LONGEST_USERNAME);
  while (users(world).withName(username)) {
    const ending = randomBytes(2).toString('hex');
    username = wanted.slice(0, LONGEST_USERNAME - ending.length) + ending;
  }
  return users(world).add({ ...values, username });
}
