import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { flagAt } from '@/shared/model/json';
import type { Ref } from '@/state';
import type { AppErrorType } from './app_error_type';
import type { DirectOutcome } from './direct_outcome';
import { type HttpAnswer, jsonOf } from './http_answer';
import { type PlainRequest, plainRequest } from './plain_request';
import { whileSamePerson } from './same_person';
import { currentCredentialProvider } from './session';

/** Converts an answer into the operation's result; returns undefined for an unexpected answer. */
type AnswerReader<T> = (answer: HttpAnswer) => T | undefined;

export interface DirectRequest<T> extends PlainRequest {
  /** The operation to name on the error screen. */
  readonly errorType: AppErrorType;
  readonly read: AnswerReader<T>;
}

/** For operations that succeed with status 200 only. */
export function whenOk<T>(read: AnswerReader<T>): AnswerReader<T> {
  return (answer) => (answer.statusCode === 200 ? read(answer) : undefined);
}

/**
 * A request whose failure belongs on the error screen. If its token is refused, it asks the backend
 * whether to log out; if not, it renews the session and is sent once more.
 */
export function directRequest<T>(ref: Ref, request: DirectRequest<T>): Promise<DirectOutcome<T>> {
  return exchange(ref, request).catch((error: unknown) => ({ kind: 'unanswered', error }));
}

async function exchange<T>(
  ref: Ref,
  { errorType, read, ...request }: DirectRequest<T>,
): Promise<DirectOutcome<T>> {
  const outcomeOf = (answer: HttpAnswer): DirectOutcome<T> => {
    const value = read(answer);
    if (value === undefined) return { kind: 'failed', statusCode: answer.statusCode, errorType };
    return { kind: 'answered', value };
  };

  const first = await plainRequest(ref, request);
  const outcome = outcomeOf(first);
  const isTokenRefused = first.statusCode === 401 && first.access !== undefined;
  if (outcome.kind === 'answered' || !isTokenRefused) return outcome;

  const step = whileSamePerson(ref);
  const mustLogOut = await step(checkLogout(ref));
  if (mustLogOut === undefined) return { kind: 'unauthorized' };
  if (mustLogOut) return { kind: 'sessionOver' };

  const renewal = await step(ref.notifier(currentCredentialProvider).renew(first.access));
  if (renewal === 401) return { kind: 'sessionOver' };
  if (renewal !== 200) return { kind: 'failed', statusCode: renewal, errorType };
  return outcomeOf(await plainRequest(ref, request));
}

/** Whether the backend demands a logout; undefined if it doesn't say. */
async function checkLogout(ref: Ref): Promise<boolean | undefined> {
  const answer = await plainRequest(ref, {
    method: 'POST',
    path: '/checklogout/',
    form: { email: AuthPrefsDataSource.getEmailToSend(ref) },
    hasSession: false,
  });
  return answer.statusCode === 200 ? flagAt(jsonOf(answer), 'need_logout') : undefined;
}
