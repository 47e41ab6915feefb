import { AppException } from '@/shared/domain/app_exception';
import { failure, type Result, resultOf, success } from '@/shared/domain/result';
import { delay, patience } from '@/shared/utils/delay';
import { provider, type Ref } from '@/state';
import { isOutcomeUnknown, orReadAgain, pauseUntilReconnect } from './or_read_again';
import { longestTurn } from './requests_in_flight';
import { whileSamePerson } from './same_person';

interface Change<T, Known> {
  /** Names all that is wanted: with the same key, the next attempt repeats this one. */
  readonly key: string;
  /**
   * Reads what `find` must not take for the change, like the ids that are there already. If that
   * fails, the change is sent all the same, but isn't looked for after a lost answer.
   */
  readonly before?: () => Promise<Known>;
  readonly send: (known: Result<Known>) => Promise<Result<T>>;
  /** Returns a success if the change is there. Throws if the data can't be read. */
  readonly find: (known: Known) => Promise<Result<T> | undefined>;
}

type Wanted<T, Known> = Pick<Change<T, Known>, 'key' | 'find'>;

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

const attemptsProvider = provider(
  () => ({
    inFlight: new Map<string, Promise<Result<unknown>>>(),
    /** What was known before a change that is now in doubt, by the change's key. */
    doubts: new Map<string, { readonly known: unknown }>(),
  }),
  { name: 'attemptsProvider', keepAlive: true },
);

const shortestPause = 1000;

/**
 * Makes a change that must not be made twice, because it costs something, creates something or
 * undoes itself. A second call meanwhile gets the same outcome.
 *
 * If the answer was lost and the data can't be read either, the change is in doubt. The next call
 * first looks for it, and sends nothing until it knows. By itself, too, the doubt ends as soon as
 * the data can be read: see `whenMade`. Whoever has waited too long is told the same, and an answer
 * that comes later still counts.
 */
export function makeOnce<T, Known = undefined>(
  ref: Ref,
  change: Change<T, Known>,
): Promise<Result<T>> {
  const { inFlight } = ref.read(attemptsProvider);
  const { key } = change;
  const current = inFlight.get(key);
  if (current !== undefined) return current as Promise<Result<T>>;
  const attempt = attemptOnce(ref, change).finally(() => inFlight.delete(key));
  inFlight.set(key, attempt);
  return attempt as Promise<Result<T>>;
}

/**
 * What has come of an earlier attempt that is unanswered or in doubt: undefined if it has made
 * nothing. Waits a while for the doubt to end. It is for a press whose change is sent only after some
 * checks, as its user could not know what comes to light meanwhile.
 */
export async function earlierAttempt<T, Known>(
  ref: Ref,
  change: Wanted<T, Known>,
): Promise<Result<T> | undefined> {
  const attempt = ref.read(attemptsProvider).inFlight.get(change.key) ?? lookAgain(ref, change);
  const outcome = (await attempt) as Result<T> | undefined;
  if (outcome?.ok !== false || !(outcome.error instanceof ChangeInDoubt)) return outcome;
  const end = outcome.error.end as Promise<Result<T> | undefined>;
  const asSamePerson = whileSamePerson(ref);
  return Promise.race([end, asSamePerson(delay(patience)).then(() => outcome)]);
}

/**
 * The reading parts of a change that makes something true, and that the service refuses if it is
 * already. What was true before isn't taken for the change.
 */
export function makesTrue<T>(isTrue: () => Promise<boolean>, made: Result<T>) {
  return {
    before: isTrue,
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

async function attemptOnce<T, Known>(ref: Ref, change: Change<T, Known>): Promise<Result<unknown>> {
  const found = await lookAgain(ref, change);
  if (found !== undefined) return found;

  const { send, find } = change;
  const known = await readBefore(ref, change);
  const answer = send(known);
  const outcome = Promise.race([answer, silence(ref, answer)]);
  if (!known.ok) return outcome;
  return orReadAgain<unknown>(outcome, (lost) =>
    isOutcomeUnknown(lost) ? lookFor(ref, change, known.value) : find(known.value),
  );
}

function readBefore<T, Known>(ref: Ref, { before }: Change<T, Known>): Promise<Result<Known>> {
  if (before === undefined) return Promise.resolve(success(undefined as Known));
  const asSamePerson = whileSamePerson(ref);
  const giveUp = async () => {
    await delay(patience);
    throw new Error('No answer yet');
  };
  return resultOf(() => asSamePerson(Promise.race([before(), giveUp()])));
}

async function lookAgain<T, Known>(ref: Ref, change: Wanted<T, Known>) {
  const earlier = ref.read(attemptsProvider).doubts.get(change.key);
  return earlier && lookFor(ref, change, earlier.known as Known);
}

/** Also returns an outcome if the change is in doubt, and then goes on looking. */
async function lookFor<T, Known>(
  ref: Ref,
  { key, find }: Wanted<T, Known>,
  known: Known,
): Promise<Result<unknown> | undefined> {
  const { doubts } = ref.read(attemptsProvider);
  const asSamePerson = whileSamePerson(ref);
  const doubt = { known };
  // Takes it over from an earlier attempt, which is then not told.
  doubts.set(key, doubt);
  const look = await resultOf(() => find(known));
  if (look.ok) {
    doubts.delete(key);
    return look.value;
  }

  const goOn = async () => {
    for (let pause = shortestPause; ; pause = Math.min(2 * pause, patience)) {
      await asSamePerson(pauseUntilReconnect(pause));
      // Looking may also set right what a later attempt has just changed.
      if (doubts.get(key) !== doubt) return undefined;
      const next = await resultOf(() => find(known));
      if (doubts.get(key) !== doubt) return undefined;
      if (!next.ok) continue;
      doubts.delete(key);
      return next.value;
    }
  };
  return failure(new ChangeInDoubt(look.error, goOn()));
}

async function silence(ref: Ref, answer: Promise<Result<unknown>>): Promise<Result<never>> {
  await whileSamePerson(ref)(delay(longestTurn));
  return failure(new ChangeInDoubt(AppException.fromRawException('No answer yet'), answer));
}
