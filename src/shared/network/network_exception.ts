import { AppException } from '@/shared/domain/app_exception';

/** An answer with a failing status. */
export class NetworkException extends Error {
  override readonly name = 'NetworkException';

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

/** Whether a request has failed because what it asks for doesn't exist. */
export function isNotFound(error: unknown): boolean {
  const cause = error instanceof AppException ? error.exception : undefined;
  return cause instanceof NetworkException && cause.statusCode === 404;
}
