import { isOnline, onReconnect } from '@/platform/app_life';
import type { Result } from '@/shared/domain/result';
import { patience } from '@/shared/utils/delay';
import { NetworkException } from './network_exception';

/**
 * Whether a change has failed without telling if it was made: there was no answer, an unreadable
 * one, or a server error.
 */
export function isOutcomeUnknown(outcome: Result<unknown>): boolean {
  if (outcome.ok) return false;
  const { code, exception } = outcome.error;
  const isRefused = exception instanceof NetworkException && exception.statusCode < 500;
  return code === 'inDoubt' || (code === 'unknown' && !isRefused);
}

/**
 * The outcome of a change whose answer may have been lost, and which is harmless to repeat. After a
 * failure, `find` reads the changed data again, and returns a success if the change is there. That
 * is also checked after a refusal, which may only mean that an earlier request has done the work;
 * `leavesDoubt` tells which named refusals can mean that.
 */
export async function orReadAgain<T>(
  change: Promise<Result<T>>,
  find: (outcome: Result<T>) => Promise<Result<T> | undefined>,
  leavesDoubt: (answer: T) => boolean = () => false,
): Promise<Result<T>> {
  const wasOnline = isOnline();
  const outcome = await change;
  const isOpen = outcome.ok
    ? leavesDoubt(outcome.value)
    : ['unknown', 'inDoubt'].includes(outcome.error.code);
  if (!isOpen) return outcome;
  // Most answers are lost with the connection. What was asked for without one has not been sent.
  if (wasOnline && !isOnline()) await pauseUntilReconnect(patience);
  return (await find(outcome).catch(() => undefined)) ?? outcome;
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
