import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { AppException } from '@/shared/domain/app_exception';
import { type Result, resultOf } from '@/shared/domain/result';
import { flagAt } from '@/shared/model/json';
import type { Ref } from '@/state';
import type { AppErrorType } from './app_error_type';
import { type HttpAnswer, jsonOf } from './http_answer';
import { DirectRequestException } from './network_exception';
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
export function directRequest<T>(ref: Ref, request: DirectRequest<T>): Promise<Result<T>> {
  return resultOf(() => exchange(ref, request));
}

async function exchange<T>(
  ref: Ref,
  { errorType, read, ...request }: DirectRequest<T>,
): Promise<T> {
  const answerIn = (answer: HttpAnswer): T => {
    const value = read(answer);
    if (value === undefined) throw new DirectRequestException(answer.statusCode, errorType);
    return value;
  };

  const first = await plainRequest(ref, request);
  const isTokenRefused = first.statusCode === 401 && first.access !== undefined;
  if (!isTokenRefused) return answerIn(first);

  const step = whileSamePerson(ref);
  const mustLogOut = await step(checkLogout(ref));
  if (mustLogOut === undefined) throw new DirectRequestException(401);
  const renewal = mustLogOut
    ? 401
    : await step(ref.notifier(currentCredentialProvider).renew(first.access));
  if (renewal === 401) {
    const exception = new DirectRequestException(401);
    throw new AppException({ message: 'systemError', code: 'unAuthenticated', exception });
  }
  if (renewal !== 200) throw new DirectRequestException(renewal, errorType);
  return answerIn(await plainRequest(ref, request));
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
