import type { SignedInAccount } from '@/platform/account_sign_in';
import { apiHostProvider } from '@/shared/config/hosts';
import { optionalFlagAt, optionalTextAt } from '@/shared/model/json';
import { expectDecision, jsonOf } from '@/shared/network/http_answer';
import { plainRequest } from '@/shared/network/plain_request';
import { send } from '@/shared/network/send';
import { type AppCredential, readTokens } from '@/shared/network/session';
import type { Ref } from '@/state';
import { BegunSignUps } from './begun_sign_ups';

/** A session that the backend has opened, and that this device can start. */
export interface NewSession {
  readonly tokens: AppCredential;
  /** Whether the account's sign-up was left before its last step. */
  readonly owesBirthday: boolean;
}

export interface LogIn {
  readonly email: string;
  readonly password: string;
  /** Whether this continues the sign-up of a new account. */
  readonly isSignup: boolean;
}

/** Signs in with a password; undefined if the backend refuses it. */
export async function requestSession(
  ref: Ref,
  { email, password, isSignup }: LogIn,
  signal: AbortSignal,
): Promise<NewSession | undefined> {
  const request = plainRequest(ref, {
    method: 'POST',
    path: '/api/token/',
    form: { email, password },
    hasSession: false,
    signal,
  });
  const answer = expectDecision(await request);
  if (answer.statusCode !== 200) return undefined;
  const tokens = readTokens(answer);
  return { tokens, owesBirthday: (await lacksBirthday(ref, tokens, signal)) ?? isSignup };
}

interface ExternalSignIn extends SignedInAccount {
  readonly language: string;
  /** Empty without an invitation. */
  readonly inviteCode: string;
}

/** Signs in, or signs up if the backend doesn't know the account; undefined if it refuses. */
export async function requestExternalSession(
  ref: Ref,
  { idToken, email, language, inviteCode }: ExternalSignIn,
  signal: AbortSignal,
): Promise<NewSession | undefined> {
  const hadBegun = BegunSignUps.has(ref, email);
  await BegunSignUps.add(ref, email);
  const request = plainRequest(ref, {
    method: 'POST',
    path: '/firebase_login/',
    form: { id_token: idToken, language, invite_code: inviteCode || undefined },
    hasSession: false,
    signal,
  });
  const answer = expectDecision(await request);
  if (answer.statusCode !== 200) {
    if (!hadBegun) await BegunSignUps.remove(ref, email);
    return undefined;
  }
  const json = jsonOf(answer);
  const refresh = optionalTextAt(json, 'refresh_token');
  const access = optionalTextAt(json, 'access_token');
  if (refresh === undefined || access === undefined) return undefined;
  const tokens = { refresh, access };
  const isNewAccount = optionalFlagAt(json, 'is_new_account') ?? false;
  // Older accounts may have no birthday either, and are not asked for it.
  const owesBirthday = isNewAccount || (hadBegun && (await lacksBirthday(ref, tokens, signal)));
  if (owesBirthday === false) await BegunSignUps.remove(ref, email);
  return { tokens, owesBirthday: owesBirthday ?? false };
}

/**
 * Undefined if the backend doesn't say. Asks with the new tokens, before they are stored: whether an
 * account is new is answered only once, and that answer may have been lost.
 */
async function lacksBirthday(
  ref: Ref,
  { access }: AppCredential,
  signal: AbortSignal,
): Promise<boolean | undefined> {
  const address = `${ref.read(apiHostProvider)}/profile/editable/`;
  const profile = await send(address, { method: 'GET', access, signal });
  return profile.statusCode === 200 ? jsonOf(profile).year === null : undefined;
}
