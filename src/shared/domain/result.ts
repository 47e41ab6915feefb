import { AppException } from './app_exception';

/** What a repository answers: it never throws at its callers. */
export type Result<T> =
  { readonly ok: true; readonly value: T } | { readonly ok: false; readonly error: AppException };

export function success<T>(value: T): Result<T> {
  return { ok: true, value };
}

export function failure(error: AppException): Result<never> {
  return { ok: false, error };
}

/** Runs a repository's request. What it throws becomes the failure, an `AppException` as it is. */
export async function resultOf<T>(request: () => Promise<T>): Promise<Result<T>> {
  try {
    return success(await request());
  } catch (error) {
    return failure(error instanceof AppException ? error : AppException.fromRawException(error));
  }
}

/** For an asynchronous provider, whose state holds the failure. */
export function valueOrThrow<T>(result: Result<T>): T {
  if (!result.ok) throw result.error;
  return result.value;
}
