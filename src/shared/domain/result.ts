import { AppException } from './app_exception';

/** What repositories return: they never throw. */
export type Result<T> =
  { readonly ok: true; readonly value: T } | { readonly ok: false; readonly error: AppException };

export function success<T>(value: T): Result<T> {
  return { ok: true, value };
}

export function failure(error: AppException): Result<never> {
  return { ok: false, error };
}

/** Runs a repository's request and catches what it throws. An `AppException` is kept as it is. */
export async function resultOf<T>(request: () => Promise<T>): Promise<Result<T>> {
  try {
    return success(await request());
  } catch (error) {
    return failure(error instanceof AppException ? error : AppException.fromRawException(error));
  }
}

/** For asynchronous providers, which store the error in their state. */
export function valueOrThrow<T>(result: Result<T>): T {
  if (!result.ok) throw result.error;
  return result.value;
}
