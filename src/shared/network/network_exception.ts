import { AppException } from '@/shared/domain/app_exception';
import type { Result } from '@/shared/domain/result';
import type { AppErrorType } from './app_error_type';

/** An answer with a failing status. */
export class NetworkException extends Error {
  override readonly name: string = 'NetworkException';

  constructor(
    readonly body: string,
    readonly statusCode: number,
  ) {
    super(`${statusCode}: ${body}`);
  }

  override toString(): string {
    return this.message;
  }
}

/** The failure of a direct request. The error screen shows it, if it names the operation. */
export class DirectRequestException extends NetworkException {
  override readonly name = 'DirectRequestException';

  constructor(
    statusCode: number,
    readonly errorType?: AppErrorType,
  ) {
    super('Failed to load album', statusCode);
  }
}

/** Whether the backend demands a logout, or the session could not be renewed. */
export function isSessionOver(answer: Result<unknown>): answer is Result<never> {
  return !answer.ok && answer.error.code === 'unAuthenticated';
}

/** Whether a request has failed because what it asks for doesn't exist. */
export function isNotFound(error: unknown): boolean {
  const cause = error instanceof AppException ? error.exception : undefined;
  return cause instanceof NetworkException && cause.statusCode === 404;
}
