import { optionalTextAt } from '@/shared/model/json';
import { expectDecision, jsonOf } from '@/shared/network/http_answer';
import { plainRequest } from '@/shared/network/plain_request';
import { readTokens } from '@/shared/network/session';
import type { Ref } from '@/state';
import { type NewSession, newSession } from './new_session';

interface Credentials {
  readonly email: string;
  readonly password: string;
}

/** Signs in with a password; undefined if the backend refuses it. */
export async function requestSession(
  ref: Ref,
  { email, password }: Credentials,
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
  return answer.statusCode === 200 ? newSession(ref, readTokens(answer), signal) : undefined;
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
  return newSession(ref, { refresh, access }, signal);
}
