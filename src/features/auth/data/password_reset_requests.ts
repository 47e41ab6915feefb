import type { DirectOutcome } from '@/shared/network/direct_outcome';
import { directRequest } from '@/shared/network/direct_request';
import type { HttpAnswer } from '@/shared/network/http_answer';
import { orReadAgain } from '@/shared/network/or_read_again';
import { plainRequest } from '@/shared/network/plain_request';
import type { Ref } from '@/state';
import { type CredentialRefusal, readCredentialRefusal } from './credential_refusal';

type TokenAnswer = { readonly kind: 'accepted' } | { readonly kind: 'unknownToken' };

type PasswordAnswer =
  TokenAnswer | { readonly kind: 'refused'; readonly reason: CredentialRefusal | undefined };

/** Whether a link is on its way to the address. */
export async function requestResetLink(ref: Ref, email: string): Promise<boolean> {
  const { statusCode } = await plainRequest(ref, {
    method: 'POST',
    path: '/api/password_reset/',
    form: { email },
    hasSession: false,
  });
  return statusCode === 200;
}

export function validateResetToken(ref: Ref, token: string): Promise<DirectOutcome<TokenAnswer>> {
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
): Promise<DirectOutcome<PasswordAnswer>> {
  const change = directRequest<PasswordAnswer>(ref, {
    method: 'POST',
    path: '/api/password_reset/confirm/',
    form: { token, password },
    hasSession: false,
    errorType: 'passwordResetConfirmError',
    read(answer) {
      if (answer.statusCode !== 400) return readTokenAnswer(answer);
      return { kind: 'refused', reason: readCredentialRefusal(answer.body) };
    },
  });
  return orReadAgain(change, async () => {
    // The token is good for one change.
    const left = await validateResetToken(ref, token);
    const isSpent = left.kind === 'answered' && left.value.kind === 'unknownToken';
    return isSpent ? { kind: 'answered', value: { kind: 'accepted' } } : undefined;
  });
}

function readTokenAnswer({ statusCode, body }: HttpAnswer): TokenAnswer | undefined {
  if (statusCode === 200 && body.includes('OK')) return { kind: 'accepted' };
  return statusCode === 404 && body.includes('Not found') ? { kind: 'unknownToken' } : undefined;
}
