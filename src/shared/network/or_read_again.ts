import type { Result } from '@/shared/domain/result';
import type { DirectOutcome } from './direct_outcome';
import { NetworkException } from './network_exception';

type Outcome = Result<unknown> | DirectOutcome<unknown>;

/**
 * Whether a change has failed without telling if it was made: there was no answer, an unreadable
 * one, or a server error.
 */
export function isOutcomeUnknown(outcome: Outcome): boolean {
  const failure = unnamedFailureOf(outcome);
  return failure !== undefined && (failure.status === undefined || failure.status >= 500);
}

/**
 * The outcome of a change whose answer may have been lost. After a failure, `find` reads the
 * changed data again, and returns a success if the change is there. That is also checked after a
 * refusal, which may only mean that an earlier request has done the work. Nothing is sent a second
 * time.
 */
export async function orReadAgain<Ended extends Outcome>(
  change: Promise<Ended>,
  find: () => Promise<Ended | undefined>,
): Promise<Ended> {
  const outcome = await change;
  if (unnamedFailureOf(outcome) === undefined) return outcome;
  return (await find()) ?? outcome;
}

/** A failure without a code of its own, with the answer's status if there was one. */
function unnamedFailureOf(outcome: Outcome): { readonly status?: number } | undefined {
  if ('ok' in outcome) {
    if (outcome.ok || outcome.error.code !== 'unknown') return undefined;
    const { exception } = outcome.error;
    return exception instanceof NetworkException ? { status: exception.statusCode } : {};
  }
  if (outcome.kind === 'failed') return { status: outcome.statusCode };
  return outcome.kind === 'unanswered' ? {} : undefined;
}
