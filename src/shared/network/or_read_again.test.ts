// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { failure, success } from '@/shared/domain/result';
import { Container } from '@/state';
import { AppException } from '../domain/app_exception';
import { makeOnce, orReadAgain } from './or_read_again';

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
  const change = orReadAgain(Promise.resolve(lost), find);
  setOnline(false);
  await vi.advanceTimersByTimeAsync(9000);
  expect(find).not.toHaveBeenCalled();
  await goOn();
  expect(await change).toEqual(success('found'));
});

test('what is asked for without a connection fails at once', async () => {
  setOnline(false);
  expect(await orReadAgain(Promise.resolve(lost), async () => undefined)).toBe(lost);
});

test('a change of which nothing is known is looked for before it is sent again', async () => {
  const ref = new Container();
  const send = vi.fn(async () => lost);
  const readings = [
    () => Promise.reject(new Error('offline')),
    () => Promise.reject(new Error('still offline')),
    async () => undefined,
    async () => success('found'),
  ];
  const look = vi.fn((_: readonly number[]) => readings.shift()!());
  const attempt = (known: readonly number[]) =>
    makeOnce(ref, { key: 'collection', send, known, find: look });

  expect(await attempt([1])).toBe(lost);
  expect(await attempt([1, 2])).toBe(lost);
  expect(send).toHaveBeenCalledTimes(1);
  expect(await attempt([1, 2])).toEqual(success('found'));
  expect(send).toHaveBeenCalledTimes(2);
  // What was there before the first attempt, until that is known not to have made it.
  expect(look.mock.calls).toEqual([[[1]], [[1]], [[1]], [[1, 2]]]);
});

test('two presses make one change', async () => {
  const ref = new Container();
  const send = vi.fn(async () => success(20));
  const pay = () => makeOnce(ref, { key: 'refill', send, find: async () => undefined });
  expect(await Promise.all([pay(), pay()])).toEqual([success(20), success(20)]);
  expect(send).toHaveBeenCalledOnce();
  await pay();
  expect(send).toHaveBeenCalledTimes(2);
});
