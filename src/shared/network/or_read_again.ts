import { isOnline, onReconnect } from '@/platform/app_life';
import type { Result } from '@/shared/domain/result';
import { delay } from '@/shared/utils/delay';
import type { DirectOutcome } from './direct_outcome';
import { NetworkException } from './network_exception';

/** How long a connection that breaks off may take to come back, in milliseconds. */
const patience = 10_000;

type Outcome = Result<unknown> | DirectOutcome<unknown>;

/**
 * Whether a change has failed without saying if it was made: no answer came, none that can be read,
 * or one that tells of a fault in the service.
 */
export function isOutcomeUnknown(outcome: Outcome): boolean {
  const failure = unnamedFailureOf(outcome);
  return failure !== undefined && (failure.status === undefined || failure.status >= 500);
}

/**
 * How a change has ended. When it fails, `find` reads again what the change was for, and gives the
 * outcome that it finds if the change was made. A refusal can also mean that: an earlier request,
 * whose answer was lost, has left nothing to do. `leavesDoubt` says so of one that the client has a
 * name for. Nothing is sent a second time.
 */
export async function orReadAgain<Ended extends Outcome>(
  change: Promise<Ended>,
  find: () => Promise<Ended | undefined>,
  leavesDoubt: (outcome: Ended) => boolean = () => false,
): Promise<Ended> {
  const wasOnline = isOnline();
  const outcome = await change;
  if (unnamedFailureOf(outcome) === undefined && !leavesDoubt(outcome)) return outcome;
  // Most answers are lost with the connection. What was asked for without one has not been sent.
  if (wasOnline && !isOnline()) await Promise.race([reconnected(), delay(patience)]);
  return (await find()) ?? outcome;
}

function reconnected(): Promise<void> {
  return new Promise((done) => {
    const stop = onReconnect(() => {
      stop();
      done();
    });
  });
}

/** A failure that the client has no name for, with the status of the answer if there was one. */
function unnamedFailureOf(outcome: Outcome): { readonly status?: number } | undefined {
  if ('ok' in outcome) {
    if (outcome.ok || outcome.error.code !== 'unknown') return undefined;
    const { exception } = outcome.error;
    return exception instanceof NetworkException ? { status: exception.statusCode } : {};
  }
  if (outcome.kind === 'failed') return { status: outcome.statusCode };
  return outcome.kind === 'unanswered' ? {} : undefined;
}
