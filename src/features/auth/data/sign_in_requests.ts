import { flagAt, optionalTextAt } from '@/shared/model/json';
import { jsonOf } from '@/shared/network/http_answer';
import { plainRequest } from '@/shared/network/plain_request';
import { type AppCredential, readTokens } from '@/shared/network/session';
import type { Ref } from '@/state';

/** The tokens of a new session; undefined if the backend refuses. */
export async function requestTokens(
  ref: Ref,
  email: string,
  password: string,
): Promise<AppCredential | undefined> {
  const answer = await plainRequest(ref, {
    method: 'POST',
    path: '/api/token/',
    form: { email, password },
    hasSession: false,
  });
  return answer.statusCode === 200 ? readTokens(answer) : undefined;
}

interface ExternalSignIn {
  /** The ID token of a Google account or an Apple ID. */
  readonly idToken: string;
  readonly language: string;
  /** Empty without an invitation. */
  readonly inviteCode: string;
}

interface ExternalSession {
  readonly tokens: AppCredential;
  readonly isNewAccount: boolean;
}

/** Signs in, or signs up if the backend doesn't know the account; undefined if it refuses. */
export async function requestExternalSession(
  ref: Ref,
  { idToken, language, inviteCode }: ExternalSignIn,
): Promise<ExternalSession | undefined> {
  const answer = await plainRequest(ref, {
    method: 'POST',
    path: '/firebase_login/',
    form: { id_token: idToken, language, invite_code: inviteCode || undefined },
    hasSession: false,
  });
  if (answer.statusCode !== 200) return undefined;
  const json = jsonOf(answer);
  const refresh = optionalTextAt(json, 'refresh_token');
  const access = optionalTextAt(json, 'access_token');
  if (refresh === undefined || access === undefined) return undefined;
  return { tokens: { refresh, access }, isNewAccount: flagAt(json, 'is_new_account') };
}
