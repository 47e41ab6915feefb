/*
 * Keeps the open sign-up codes and password reset tokens in memory and mails them to the account's
 * address. A code is stored under the account's id until `finish` drops it and confirms the
 * account. A reset token leads back to an account's id until its time runs out or `endReset`
 * removes it. Checking a code or a token leaves it in place, so the caller has to end it after
 * use. A separate function lists the faults of a password.
 */
import { randomBytes, randomInt } from 'node:crypto';
import { DAY } from '../clock';
import { mailbox } from './mail';
import type { User } from './users';
import { area, type World } from './world';

const RESET_TIME = DAY;
const CODE_LENGTH = 4;
const COMMON_PASSWORDS = new Set([
  'password',
  'password1',
  'password123',
  'qwerty123',
  'iloveyou1',
  'abcd1234',
  'abc12345',
  'a1234567',
  'letmein1',
  'sunshine1',
]);

/** Codes and links that were mailed and not used yet. */
class SignUp {
  private readonly codes = new Map<number, string>();
  private readonly resets = new Map<string, { readonly userId: number; readonly until: number }>();

  constructor(private readonly world: World) {}

  sendCode(user: User): void {
    // The digits are joined as text, so a code such as 0421 keeps its leading zero in the mail and
    // in the comparison.
    const code = Array.from({ length: CODE_LENGTH }, () => randomInt(10)).join('');
    // There is one code per account: sending again replaces the code from the earlier mail.
    this.codes.set(user.id, code);
    mailbox(this.world).send({
      to: user.email,
      subject: 'Your Velmora code',
      text: 'Enter this code to finish your sign-up.',
      code,
    });
  }

  /** Undefined if there is no open code for this account. */
  isCode(user: User, code: string): boolean | undefined {
    const expected = this.codes.get(user.id);
    return expected === undefined ? undefined : expected === code;
  }

  finish(user: User): void {
    this.codes.delete(user.id);
    user.isConfirmed = true;
  }

  sendReset(user: User, origin: string): void {
    const token = randomBytes(16).toString('hex');
    this.resets.set(token, { userId: user.id, until: this.world.clock.now() + RESET_TIME });
    // On a phone the link opens the client; in a browser it goes into the client's address.
    const link = `tarnvik://change_pw?token=${token}`;
    mailbox(this.world).send({
      to: user.email,
      subject: 'Reset your password',
      text: 'Open this link to choose a new password.',
      link: `${origin}/#link=${encodeURIComponent(link)}`,
    });
  }

  userOfReset(token: string): number | undefined {
    const reset = this.resets.get(token);
    return reset && reset.until > this.world.clock.now() ? reset.userId : undefined;
  }

  endReset(token: string): void {
    this.resets.delete(token);
  }
}

export const signUp = area((world) => new SignUp(world));

/** What is wrong with a password, in the words that clients compare. */
export function passwordFaults(password: string): readonly string[] {
  // Faults add up: 1234567 is both too short and entirely numeric.
  const faults: string[] = [];
  if (password.length < 8) {
    faults.push('This password is too short. It must contain at least 8 characters.');
  }
  // The list is in lower case, so Password1 is refused as password1.
  if (COMMON_PASSWORDS.has(password.toLowerCase())) faults.push('This password is too common.');
  if (/^\d+$/.test(password)) faults.push('This password is entirely numeric.');
  return faults;
}
