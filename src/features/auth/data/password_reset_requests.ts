/*
 * Sends the three requests of a password reset: for the link, for a check of its token, and for
 * the change itself. None of them uses a session. The check and the change share `readTokenAnswer`
 * for what they have in common, and the change also runs the check to learn whether an earlier
 * attempt went through.
 */
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { directRequest } from '@/shared/network/direct_request';
import { expectDecision, type HttpAnswer } from '@/shared/network/http_answer';
import { makeOnce } from '@/shared/network/make_once';
import { plainRequest } from '@/shared/network/plain_request';
import { refusalOf } from '@/shared/network/refusal';
import type { Ref } from '@/state';
import { type CredentialRefusal, credentialRefusals } from './credential_refusal';

const tokenRefusals = [['unknownToken', 'Not found', 404]] as const;

type TokenAnswer = { readonly kind: 'accepted' } | { readonly kind: 'unknownToken' };

type PasswordAnswer =
  TokenAnswer | { readonly kind: 'refused'; readonly reason: CredentialRefusal | undefined };

/** Returns whether a link was sent to the address. */
export async function requestResetLink(ref: Ref, email: string): Promise<boolean> {
  const request = plainRequest(ref, {
    method: 'POST',
    path: '/api/password_reset/',
    form: { email },
    hasSession: false,
  });
  return expectDecision(await request).statusCode === 200;
}

export function validateResetToken(ref: Ref, token: string): Promise<Result<TokenAnswer>> {
  return directRequest(ref, {
    method: 'POST',
    path: '/api/password_reset/validate_token/',
    form: { token },
    hasSession: false,
    errorType: 'passwordResetValidateError',
    read: readTokenAnswer,
  });
}

export function setNewPassword(
  ref: Ref,
  token: string,
  password: string,
): Promise<Result<PasswordAnswer>> {
  // The password is part of the key, so a try with another password for the same token counts as a
  // different change.
  return makeOnce<PasswordAnswer>(ref, {
    key: `set password ${token} ${password}`,
    send: () =>
      directRequest<PasswordAnswer>(ref, {
        method: 'POST',
        path: '/api/password_reset/confirm/',
        form: { token, password },
        hasSession: false,
        errorType: 'passwordResetConfirmError',
        read(answer) {
          // Only a 400 is about the password, and it stays `refused` even when no known reason
          // matches. Other statuses are about the token.
          if (answer.statusCode !== 400) return readTokenAnswer(answer);
          return { kind: 'refused', reason: refusalOf(answer, credentialRefusals) };
        },
      }),
    async find() {
      // The token is valid for one change: if it is invalid now, the change was made.
      const isSpent = valueOrThrow(await validateResetToken(ref, token)).kind === 'unknownToken';
      // A token that still passes the check was not used, so there is no earlier success to
      // report.
      return isSpent ? success({ kind: 'accepted' }) : undefined;
    },
  });
}

function readTokenAnswer(answer: HttpAnswer): TokenAnswer | undefined {
  // The status alone is not enough: a 200 whose body lacks OK goes on to the refusals, and is
  // undefined if none matches.
  if (answer.statusCode === 200 && answer.body.includes('OK')) return { kind: 'accepted' };
  const kind = refusalOf(answer, tokenRefusals);
  return kind && { kind };
}
