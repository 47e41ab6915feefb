import { profileEditPath } from '@/features/profile/data/profile_edit_requests';
import type { EditableProfile } from '@/features/profile/domain/editable_profile';
import { type Result, success } from '@/shared/domain/result';
import { optionalTextAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { orReadAgain } from '@/shared/network/or_read_again';
import { refusalOf } from '@/shared/network/refusal';
import { type AppCredential, readTokens } from '@/shared/network/session';
import type { Ref } from '@/state';
import { type CredentialRefusal, credentialRefusals } from './credential_refusal';

const done = '{"message":"OK"}';

const codeRefusals = [['invalidCode', 'Invalid code', 400]] as const;

const tokenRefusals = [['passwordMissing', 'password']] as const;

export async function isInviteCodeValid(
  ref: Ref,
  code: string,
  deviceId: string,
): Promise<boolean> {
  const answer = await ref.read(appHttpClientProvider).post('invite/check/', {
    requestBody: { code, device_id: deviceId },
  });
  return optionalTextAt(answer, 'message') === 'OK';
}

type AccountAnswer =
  | { readonly kind: 'codeSent' }
  /** `text` is the backend's own message, for reasons that the client doesn't know. */
  | { readonly kind: 'refused'; readonly reason?: CredentialRefusal; readonly text: string };

export function requestAccount(
  ref: Ref,
  email: string,
  password: string,
  language: string,
  signal?: AbortSignal,
): Promise<Result<AccountAnswer>> {
  return directRequest<AccountAnswer>(ref, {
    method: 'POST',
    path: '/rest-auth/signup/',
    form: { email, password1: password, password2: password, language },
    hasSession: false,
    signal,
    errorType: 'signUpError',
    read(answer) {
      if (answer.statusCode === 201) return { kind: 'codeSent' };
      if (answer.statusCode !== 400) return undefined;
      const reason = refusalOf(answer, credentialRefusals);
      return { kind: 'refused', reason, text: answer.body };
    },
  });
}

interface Confirmation {
  readonly email: string;
  /** Empty after a restart, as it is never stored. */
  readonly password: string;
  readonly code: string;
  /** Empty without an invitation. */
  readonly inviteCode: string;
}

/** Some keyboards write full-width, Arabic or Persian digits, whose code points end like their values. */
const latinDigits = (code: string) =>
  code.replace(/[０-９٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) % 16));

export function confirmCode(
  ref: Ref,
  { email, password, code, inviteCode }: Confirmation,
  signal?: AbortSignal,
): Promise<Result<'confirmed' | 'wrongCode' | 'invalidCode'>> {
  const confirmation = directRequest(ref, {
    method: 'POST',
    path: '/confirmcode/',
    form: { email, code: latinDigits(code), invite_code: inviteCode || undefined },
    hasSession: false,
    signal,
    errorType: 'authenticateConfirmCodeError',
    read(answer) {
      if (answer.statusCode === 200) return answer.body === done ? 'confirmed' : 'wrongCode';
      return refusalOf(answer, codeRefusals);
    },
  });
  const find = async () => {
    // Only a confirmed account gets a session.
    const tokens = await requestFirstTokens(ref, email, password, signal);
    const isConfirmed = tokens.ok && tokens.value !== 'passwordMissing';
    return isConfirmed ? success('confirmed' as const) : undefined;
  };
  // A code is valid once: if it is refused, an earlier attempt may have used it.
  return orReadAgain(confirmation, find, (answer) => answer === 'invalidCode');
}

export function resendCode(ref: Ref, email: string): Promise<Result<'sent' | 'notSent'>> {
  return directRequest(ref, {
    method: 'POST',
    path: '/confirmcode/resend/',
    form: { email },
    hasSession: false,
    errorType: 'resendConfirmCodeError',
    read: whenOk(({ body }) => (body === done ? 'sent' : 'notSent')),
  });
}

/** The first session of an account whose address was just confirmed. */
export function requestFirstTokens(
  ref: Ref,
  email: string,
  password: string,
  signal?: AbortSignal,
): Promise<Result<AppCredential | 'passwordMissing'>> {
  return directRequest(ref, {
    method: 'POST',
    path: '/api/token/',
    form: { email, password },
    hasSession: false,
    signal,
    errorType: 'issueTokenError',
    read(answer) {
      if (answer.statusCode === 200) return readTokens(answer);
      return refusalOf(answer, tokenRefusals);
    },
  });
}

/** In milliseconds. Nobody can leave the form for the birthday, so it must take another press. */
const longestRegistration = 30_000;

/** The birthday with the rest of the profile form: the backend clears omitted values. */
export function postBirthday(
  ref: Ref,
  { name, username, bio, link }: EditableProfile,
  birthday: Date,
): Promise<Result<'done'>> {
  return directRequest(ref, {
    method: 'POST',
    path: `/${profileEditPath}`,
    form: {
      name,
      username,
      bio,
      link,
      year: birthday.getFullYear(),
      month: birthday.getMonth() + 1,
      day: birthday.getDate(),
    },
    signal: AbortSignal.timeout(longestRegistration),
    errorType: 'registerBirthdayError',
    read: whenOk(() => 'done'),
  });
}
