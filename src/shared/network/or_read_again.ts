import { isOnline, onReconnect } from '@/platform/app_life';
import type { Result } from '@/shared/domain/result';
import { patience } from '@/shared/utils/delay';
import type { DirectOutcome } from './direct_outcome';
import { NetworkException } from './network_exception';

export type Outcome = Result<unknown> | DirectOutcome<unknown>;

/**
 * Whether a change has failed without telling if it was made: there was no answer, an unreadable
 * one, or a server error.
 */
export function isOutcomeUnknown(outcome: Outcome): boolean {
  const failure = unnamedFailureOf(outcome);
  return failure !== undefined && (failure.status === undefined || failure.status >= 500);
}

/**
 * The outcome of a change whose answer may have been lost, and which is harmless to repeat. After a
 * failure, `find` reads the changed data again, and returns a success if the change is there. That
 * is also checked after a refusal, which may only mean that an earlier request has done the work;
 * `leavesDoubt` tells which named refusals can mean that.
 */
export async function orReadAgain<Ended extends Outcome>(
  change: Promise<Ended>,
  find: (outcome: Ended) => Promise<Ended | undefined>,
  leavesDoubt: (outcome: Ended) => boolean = () => false,
): Promise<Ended> {
  const wasOnline = isOnline();
  const outcome = await change;
  if (unnamedFailureOf(outcome) === undefined && !leavesDoubt(outcome)) return outcome;
  // Most answers are lost with the connection. What was asked for without one has not been sent.
  if (wasOnline && !isOnline()) await pauseUntilReconnect(patience);
  return (await find(outcome)) ?? outcome;
}

/** Waits for the device to be online again, but no longer than this many milliseconds. */
export function pauseUntilReconnect(longest: number): Promise<void> {
  return new Promise((done) => {
    const end = () => {
      stop();
      clearTimeout(timer);
      done();
    };
    const stop = onReconnect(end);
    const timer = setTimeout(end, longest);
  });
}

/** A failure without a code of its own, with the answer's status if there was one. */
function unnamedFailureOf(outcome: Outcome): { readonly status?: number } | undefined {
  if ('ok' in outcome) {
    if (outcome.ok) return undefined;
    if (outcome.error.code === 'inDoubt') return {};
    if (outcome.error.code !== 'unknown') return undefined;
    const { exception } = outcome.error;
    return exception instanceof NetworkException ? { status: exception.statusCode } : {};
  }
  if (outcome.kind === 'failed') return { status: outcome.statusCode };
  return outcome.kind === 'unanswered' ? {} : undefined;
}
