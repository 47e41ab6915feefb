import { AppException, type AppExceptionCode } from '@/shared/domain/app_exception';
import { failure, type Result } from '@/shared/domain/result';
import type { HttpAnswer } from './http_answer';
import { NetworkException } from './network_exception';

/** A request's refusals by the backend's sentences. One with a status counts at no other. */
export type Refusals<Refusal extends string> = readonly (readonly [
  refusal: Refusal,
  sentence: string,
  statusCode?: number,
])[];

/**
 * Names the refusal in an answer. The backend gives its reason only as an English sentence somewhere
 * in the body; the first one of the table that is found there decides.
 */
export function refusalOf<Refusal extends string>(
  { statusCode, body }: HttpAnswer,
  refusals: Refusals<Refusal>,
): Refusal | undefined {
  return refusals.find(
    ([, sentence, status = statusCode]) => status === statusCode && body.includes(sentence),
  )?.[0];
}

/** The same for the answer that has made a request fail. */
export function refusalIn<Refusal extends string>(
  { exception }: AppException,
  refusals: Refusals<Refusal>,
): Refusal | undefined {
  return exception instanceof NetworkException ? refusalOf(exception, refusals) : undefined;
}

/** Gives a failed request the code of its refusal, for a screen to match. */
export async function withRefusalCode<T>(
  request: Promise<Result<T>>,
  refusals: Refusals<AppExceptionCode>,
): Promise<Result<T>> {
  const result = await request;
  const code = result.ok ? undefined : refusalIn(result.error, refusals);
  if (result.ok || code === undefined) return result;
  const message = code === 'alreadyLiked' || code === 'blockedUser' ? code : 'systemError';
  return failure(new AppException({ message, code, exception: result.error.exception }));
}
