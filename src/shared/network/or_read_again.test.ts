// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { failure, success } from '@/shared/domain/result';
import { AppException } from '../domain/app_exception';
import { orReadAgain } from './or_read_again';

const lost = failure(AppException.fromRawException('offline'));
const find = vi.fn(async () => success('found'));
const setOnline = (isOnline: boolean) => vi.stubGlobal('navigator', { onLine: isOnline });

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  find.mockClear();
});

test.each([
  ['is back', () => window.dispatchEvent(new Event('online'))],
  ['stays away for long', () => vi.advanceTimersByTimeAsync(10_000)],
])('what is lost with the connection is looked for when that %s', async (_, goOn) => {
  setOnline(true);
  // `orReadAgain` notes the connection before it awaits the change, so it starts online and finds
  // itself offline once the outcome is there. Only this combination makes it pause before it calls
  // `find`.
  const change = orReadAgain(Promise.resolve(lost), find);
  setOnline(false);
  await vi.advanceTimersByTimeAsync(9000);
  expect(find).not.toHaveBeenCalled();
  await goOn();
  expect(await change).toEqual(success('found'));
});

test('what is asked for without a connection fails at once', async () => {
  setOnline(false);
  // There is no pause here, which under fake timers would never end. `find` has nothing to offer,
  // so the very same outcome object comes back.
  expect(await orReadAgain(Promise.resolve(lost), async () => undefined)).toBe(lost);
});
