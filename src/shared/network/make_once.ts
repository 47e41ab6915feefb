import { AppException } from '@/shared/domain/app_exception';
import { failure, type Result, resultOf } from '@/shared/domain/result';
import { delay } from '@/shared/utils/delay';
import { provider, type Ref } from '@/state';
import type { DirectOutcome } from './direct_outcome';
import { isOutcomeUnknown, type Outcome, orReadAgain, pauseUntilReconnect } from './or_read_again';

interface Change<Ended, Known> {
  /** Names the change, so that its next attempt knows of this one. */
  readonly key: string;
  /**
   * Reads what `find` must not take for the change, like the ids that are there already. Nothing is
   * sent if that fails.
   */
  readonly before?: () => Promise<Known>;
  readonly send: (known: Known) => Promise<Ended>;
  /** Returns a success if the change is there. Throws if the data can't be read. */
  readonly find: (known: Known) => Promise<Ended | undefined>;
}

/** The outcome of a change of which nobody can say yet whether it was made, in both styles. */
export interface ChangeInDoubt {
  readonly ok: false;
  /** Has the code `inDoubt`. */
  readonly error: AppException;
  readonly kind: 'inDoubt';
  /** What has come of it. Stays open if another attempt learns that instead. */
  readonly end: Promise<Outcome>;
}

interface Doubt {
  readonly lost: Outcome;
  readonly known: unknown;
  readonly find: (known: never) => Promise<Outcome | undefined>;
}

interface Attempts {
  readonly inFlight: Map<string, Promise<Outcome>>;
  readonly doubts: Map<string, Doubt>;
}

const attemptsProvider = provider(
  (ref): Attempts => {
    const doubts = new Map<string, Doubt>();
    ref.onDispose(() => doubts.clear());
    return { inFlight: new Map(), doubts };
  },
  { name: 'attemptsProvider', keepAlive: true },
);

/** In milliseconds. A change that the service has not made by then counts as lost. */
const longestAnswer = 60_000;

const shortestPause = 1000;
const longestPause = 30_000;

/**
 * Makes a change that must not be made twice, because it costs something, creates something or
 * undoes itself. A second call meanwhile gets the same outcome.
 *
 * If the answer was lost and the data can't be read either, the change is in doubt. The next call
 * first looks for it, and sends nothing until it knows. By itself, too, the doubt ends as soon as
 * the data can be read: see `whenMade`.
 */
export function makeOnce<Ended extends Outcome, Known = undefined>(
  ref: Ref,
  change: Change<Ended, Known>,
): Promise<Ended> {
  const { inFlight, doubts } = ref.read(attemptsProvider);
  const { key } = change;
  const current = inFlight.get(key);
  if (current !== undefined) return current as Promise<Ended>;
  const attempt = attemptOnce(doubts, change).finally(() => inFlight.delete(key));
  inFlight.set(key, attempt);
  return attempt as Promise<Ended>;
}

/**
 * The reading parts of a change that makes something true, and that the service refuses if it is
 * already. What was true before, or may have been, isn't taken for the change.
 */
export function makesTrue<Ended>(isTrue: () => Promise<boolean>, made: Ended) {
  return {
    before: () => isTrue().catch(() => true),
    find: async (wasTrue: boolean) => (!wasTrue && (await isTrue()) ? made : undefined),
  };
}

/** Calls back once it is known that the change was made: at once, or when its doubt ends. */
export function whenMade<T>(
  outcome: Result<T> | DirectOutcome<T>,
  react: (value: T) => void,
): void {
  if (isInDoubt(outcome)) void outcome.end.then((end) => whenMade(end as Result<T>, react));
  else if ('value' in outcome) react(outcome.value);
}

async function attemptOnce<Known>(
  doubts: Map<string, Doubt>,
  { key, before, send, find }: Change<Outcome, Known>,
): Promise<Outcome> {
  const earlier = doubts.get(key);
  const found = earlier && (await lookFor(doubts, key, { ...earlier, find }));
  if (found !== undefined) return found;

  const known = await resultOf(async () => (await before?.()) as Known);
  if (!known.ok) return unanswered(known.error);
  return orReadAgain(Promise.race([send(known.value), silence()]), (lost) =>
    isOutcomeUnknown(lost)
      ? lookFor(doubts, key, { lost, known: known.value, find })
      : find(known.value).catch(() => undefined),
  );
}

/** Also returns an outcome if the change is in doubt, and then goes on looking. */
async function lookFor(
  doubts: Map<string, Doubt>,
  key: string,
  doubt: Doubt,
): Promise<Outcome | undefined> {
  doubts.delete(key);
  try {
    return await doubt.find(doubt.known as never);
  } catch {
    doubts.set(key, doubt);
    return inDoubt(doubt.lost, endOf(doubts, key, doubt));
  }
}

async function endOf(doubts: Map<string, Doubt>, key: string, doubt: Doubt): Promise<Outcome> {
  let pause = shortestPause;
  while (doubts.get(key) === doubt) {
    await pauseUntilReconnect(pause);
    pause = Math.min(2 * pause, longestPause);
    const end = await doubt.find(doubt.known as never).then(
      (found) => found ?? doubt.lost,
      () => undefined,
    );
    if (end === undefined || doubts.get(key) !== doubt) continue;
    doubts.delete(key);
    return end;
  }
  return new Promise(() => {});
}

function inDoubt(lost: Outcome, end: Promise<Outcome>): ChangeInDoubt {
  const exception = 'error' in lost ? lost.error : undefined;
  const error = new AppException({ message: 'systemError', code: 'inDoubt', exception });
  return { ok: false, error, kind: 'inDoubt', end };
}

function isInDoubt(outcome: Outcome): outcome is ChangeInDoubt {
  return 'end' in outcome;
}

async function silence(): Promise<Outcome> {
  await delay(longestAnswer);
  return unanswered(AppException.fromRawException('There was no answer'));
}

/** Fits both styles, as there is no outcome that would tell the caller's. */
function unanswered(error: AppException): Outcome {
  return { ...failure(error), kind: 'unanswered' };
}
