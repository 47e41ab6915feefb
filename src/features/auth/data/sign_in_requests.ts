import { apiHostProvider } from '@/shared/config/hosts';
import { optionalFlagAt, optionalTextAt } from '@/shared/model/json';
import { expectDecision, jsonOf } from '@/shared/network/http_answer';
import { plainRequest } from '@/shared/network/plain_request';
import { send } from '@/shared/network/send';
import { type AppCredential, readTokens } from '@/shared/network/session';
import type { Ref } from '@/state';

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
  return newSession(ref, readTokens(answer), isSignup, signal);
}

interface ExternalSignIn {
  /** The ID token of a Google account or an Apple ID. */
  readonly idToken: string;
  readonly language: string;
  /** Empty without an invitation. */
  readonly inviteCode: string;
}

/** Signs in, or signs up if the backend doesn't know the account; undefined if it refuses. */
export async function requestExternalSession(
  ref: Ref,
  { idToken, language, inviteCode }: ExternalSignIn,
  signal: AbortSignal,
): Promise<NewSession | undefined> {
  const request = plainRequest(ref, {
    method: 'POST',
    path: '/firebase_login/',
    form: { id_token: idToken, language, invite_code: inviteCode || undefined },
    hasSession: false,
    signal,
  });
  const answer = expectDecision(await request);
  if (answer.statusCode !== 200) return undefined;
  const json = jsonOf(answer);
  const refresh = optionalTextAt(json, 'refresh_token');
  const access = optionalTextAt(json, 'access_token');
  if (refresh === undefined || access === undefined) return undefined;
  const isNewAccount = optionalFlagAt(json, 'is_new_account') ?? false;
  return newSession(ref, { refresh, access }, isNewAccount, signal);
}

/**
 * Asks with the new tokens, before they are stored: the backend reports an account as new only once,
 * and that answer may have been lost. `isNewAccount` counts if this answer is a failure.
 */
async function newSession(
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
