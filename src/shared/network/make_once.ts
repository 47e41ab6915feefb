import { AppException } from '@/shared/domain/app_exception';
import { failure, type Result, resultOf } from '@/shared/domain/result';
import { delay } from '@/shared/utils/delay';
import { provider, type Ref } from '@/state';
import { isOutcomeUnknown, orReadAgain, pauseUntilReconnect } from './or_read_again';

interface Change<T, Known> {
  /** Names the change, so that its next attempt knows of this one. */
  readonly key: string;
  /**
   * Reads what `find` must not take for the change, like the ids that are there already. Nothing is
   * sent if that fails.
   */
  readonly before?: () => Promise<Known>;
  readonly send: (known: Known) => Promise<Result<T>>;
  /** Returns a success if the change is there. Throws if the data can't be read. */
  readonly find: (known: Known) => Promise<Result<T> | undefined>;
}

/** The failure of a change of which nobody can say yet whether it was made. */
class ChangeInDoubt extends AppException {
  constructor(
    exception: AppException,
    /** What has come of it; undefined if it wasn't made, or if another attempt learns that. */
    readonly end: Promise<Result<unknown> | undefined>,
  ) {
    super({ message: 'systemError', code: 'inDoubt', exception });
  }
}

/** What was known before a change that is now in doubt, by the change's key. */
type Doubts = Map<string, { readonly known: unknown }>;

interface Attempts {
  readonly inFlight: Map<string, Promise<Result<unknown>>>;
  readonly doubts: Doubts;
}

const attemptsProvider = provider(
  (ref): Attempts => {
    const doubts: Doubts = new Map();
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
export function makeOnce<T, Known = undefined>(
  ref: Ref,
  change: Change<T, Known>,
): Promise<Result<T>> {
  const { inFlight, doubts } = ref.read(attemptsProvider);
  const { key } = change;
  const current = inFlight.get(key);
  if (current !== undefined) return current as Promise<Result<T>>;
  const attempt = attemptOnce(doubts, change).finally(() => inFlight.delete(key));
  inFlight.set(key, attempt);
  return attempt as Promise<Result<T>>;
}

/**
 * The reading parts of a change that makes something true, and that the service refuses if it is
 * already. What was true before, or may have been, isn't taken for the change.
 */
export function makesTrue<T>(isTrue: () => Promise<boolean>, made: Result<T>) {
  return {
    before: () => isTrue().catch(() => true),
    find: async (wasTrue: boolean) => (!wasTrue && (await isTrue()) ? made : undefined),
  };
}

/** Calls back once it is known that the change was made: at once, or when its doubt ends. */
export function whenMade<T>(outcome: Result<T>, react: (value: T) => void): void {
  if (outcome.ok) react(outcome.value);
  else if (outcome.error instanceof ChangeInDoubt) {
    void outcome.error.end.then((end) => end && whenMade(end as Result<T>, react));
  }
}

async function attemptOnce<Known>(
  doubts: Doubts,
  change: Change<unknown, Known>,
): Promise<Result<unknown>> {
  const { key, before, send, find } = change;
  const earlier = doubts.get(key);
  const found = earlier && (await lookFor(doubts, change, earlier.known as Known));
  if (found !== undefined) return found;

  const known = await resultOf(async () => (await before?.()) as Known);
  if (!known.ok) return known;
  return orReadAgain(Promise.race([send(known.value), silence()]), (lost) =>
    isOutcomeUnknown(lost) ? lookFor(doubts, change, known.value) : find(known.value),
  );
}

/** Also returns an outcome if the change is in doubt, and then goes on looking. */
async function lookFor<Known>(
  doubts: Doubts,
  { key, find }: Change<unknown, Known>,
  known: Known,
): Promise<Result<unknown> | undefined> {
  doubts.delete(key);
  const look = await resultOf(() => find(known));
  if (look.ok) return look.value;
  const doubt = { known };
  doubts.set(key, doubt);

  const goOn = async () => {
    for (let pause = shortestPause; ; pause = Math.min(2 * pause, longestPause)) {
      await pauseUntilReconnect(pause);
      const next = await resultOf(() => find(known));
      if (doubts.get(key) !== doubt) return undefined;
      if (!next.ok) continue;
      doubts.delete(key);
      return next.value;
    }
  };
  return failure(new ChangeInDoubt(look.error, goOn()));
}

async function silence(): Promise<Result<unknown>> {
  await delay(longestAnswer);
  return failure(AppException.fromRawException('There was no answer'));
}
