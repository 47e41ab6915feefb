import type { AppErrorType } from './app_error_type';

/** How a direct request has ended. Only `answered` means that the backend has dealt with it. */
export type DirectOutcome<T> =
  | { readonly kind: 'answered'; readonly value: T }
  /** What the error screen is for. */
  | { readonly kind: 'failed'; readonly statusCode: number; readonly errorType: AppErrorType }
  /** No answer came, or none that can be read. */
  | { readonly kind: 'unanswered'; readonly error: unknown }
  /** The backend asks for a logout, or doesn't renew the session. */
  | { readonly kind: 'sessionOver' }
  /** The token was refused, and the backend doesn't say whether the session goes on. */
  | { readonly kind: 'unauthorized' };
