import type { AppErrorType } from './app_error_type';
import type { ChangeInDoubt } from './make_once';

/** The outcome of a direct request. Only `answered` means that the backend has processed it. */
export type DirectOutcome<T> =
  | { readonly kind: 'answered'; readonly value: T }
  /** The error screen shows this one. */
  | { readonly kind: 'failed'; readonly statusCode: number; readonly errorType: AppErrorType }
  /** There was no answer, or it could not be parsed. */
  | { readonly kind: 'unanswered'; readonly error: unknown }
  /** The backend demands a logout, or the session could not be renewed. */
  | { readonly kind: 'sessionOver' }
  /** The token was refused, and the backend didn't say whether the session is still valid. */
  | { readonly kind: 'unauthorized' }
  | ChangeInDoubt;

/** For a look-up, whose caller can't go on without the answer. */
export function answerOf<T>(outcome: DirectOutcome<T>): T {
  if (outcome.kind === 'answered') return outcome.value;
  throw new Error(`The request is ${outcome.kind}`);
}
