import { isOnline, onReconnect } from '@/platform/app_life';
import type { Result } from '@/shared/domain/result';
import { delay, patience } from '@/shared/utils/delay';
import { provider, type Ref } from '@/state';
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
 * The outcome of a change whose answer may have been lost, and which is harmless to repeat. After a
 * failure, `find` reads the changed data again, and returns a success if the change is there. That
 * is also checked after a refusal, which may only mean that an earlier request has done the work;
 * `leavesDoubt` tells which named refusals can mean that.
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

interface Change<Ended, Known> {
  /** Names the change, so that its next attempt knows of this one. */
  readonly key: string;
  readonly send: () => Promise<Ended>;
  /** What `find` must not take for the change, like the ids that were there before. */
  readonly known?: Known;
  /** As for `orReadAgain`, but throws if the data can't be read. */
  readonly find: (known: Known) => Promise<Ended | undefined>;
}

interface Attempts {
  readonly inFlight: Map<string, Promise<Outcome>>;
  /** Those of which nobody could say whether they have made their change. */
  readonly doubtful: Map<string, { readonly known: unknown; readonly outcome: Outcome }>;
}

const attemptsProvider = provider((): Attempts => ({ inFlight: new Map(), doubtful: new Map() }), {
  name: 'attemptsProvider',
  keepAlive: true,
});

/**
 * Makes a change that must not be made twice, because it costs something, creates something or
 * undoes itself. A second call meanwhile gets the same outcome. If the answer was lost and the data
 * can't be read either, the next attempt first looks for the change, and sends nothing until it
 * knows.
 */
export function makeOnce<Ended extends Outcome, Known = undefined>(
  ref: Ref,
  change: Change<Ended, Known>,
): Promise<Ended> {
  const attempts = ref.read(attemptsProvider);
  const { key } = change;
  const current = attempts.inFlight.get(key) as Promise<Ended> | undefined;
  if (current !== undefined) return current;
  const attempt = attemptOnce(attempts, change).finally(() => attempts.inFlight.delete(key));
  attempts.inFlight.set(key, attempt);
  return attempt;
}

/** Whether nobody could say if the last attempt has made the change. */
export function isInDoubt(ref: Ref, key: string): boolean {
  return ref.read(attemptsProvider).doubtful.has(key);
}

async function attemptOnce<Ended extends Outcome, Known>(
  { doubtful }: Attempts,
  { key, send, known, find }: Change<Ended, Known>,
): Promise<Ended> {
  const earlier = doubtful.get(key);
  if (earlier !== undefined) {
    try {
      const found = await find(earlier.known as Known);
      doubtful.delete(key);
      if (found !== undefined) return found;
    } catch {
      return earlier.outcome as Ended;
    }
  }
  let isUnreadable = false;
  const look = () =>
    find(known as Known).catch(() => {
      isUnreadable = true;
      return undefined;
    });
  const outcome = await orReadAgain(send(), look);
  if (isUnreadable && isOutcomeUnknown(outcome)) doubtful.set(key, { known, outcome });
  return outcome;
}

function reconnected(): Promise<void> {
  return new Promise((done) => {
    const stop = onReconnect(() => {
      stop();
      done();
    });
  });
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
