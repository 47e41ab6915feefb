import { apiHostProvider } from '@/shared/config/hosts';
import { jsonOf } from '@/shared/network/http_answer';
import { send } from '@/shared/network/send';
import type { AppCredential } from '@/shared/network/session';
import type { Ref } from '@/state';

/** A session that the backend has opened, and that this device can start. */
export interface NewSession {
  readonly tokens: AppCredential;
  /** Whether the account's sign-up was left before its last step. */
  readonly owesBirthday: boolean;
}

/**
 * Asks with the new tokens, before they are stored: the backend reports an account as new only once,
 * and that answer may have been lost. `isNewAccount` counts if this answer is a failure.
 */
export async function newSession(
  ref: Ref,
  tokens: AppCredential,
  isNewAccount: boolean,
  signal: AbortSignal,
): Promise<NewSession> {
  const { access } = tokens;
  const address = `${ref.read(apiHostProvider)}/profile/editable/`;
  const profile = await send(address, { method: 'GET', access, signal });
  const owesBirthday = profile.statusCode === 200 ? jsonOf(profile).year === null : isNewAccount;
  return { tokens, owesBirthday };
}
