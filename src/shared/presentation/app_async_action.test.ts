import { expect, test, vi } from 'vitest';
import { AppException } from '@/shared/domain/app_exception';
import { type Result, resultOf } from '@/shared/domain/result';
import { Container } from '@/state';
import { testContext } from '@/testing/test_context';
import { appAsyncAction } from './app_async_action';

const refused = new AppException({ message: 'systemError', code: 'limitExceeded' });

test.each([
  ['a success', true, async () => 7, [7], 1],
  ['a failure', true, () => Promise.reject(refused), [], 1],
  ['a success after the screen has gone', false, async () => 7, [], 0],
])('%s is told once, and only to those who wait', async (_, mounted, action, values, toasts) => {
  vi.useFakeTimers();
  const insert = vi.fn(() => ({ close() {} }));
  const context = testContext({ mounted, overlay: { insert } });
  const onSuccess = vi.fn();
  const result: Promise<Result<number>> = resultOf(action);
  await appAsyncAction(context, new Container(), result, { successMessage: 'Saved', onSuccess });
  expect(onSuccess.mock.calls.flat()).toEqual(values);
  expect(insert).toHaveBeenCalledTimes(toasts);
  vi.useRealTimers();
});

test('a repository passes its own failures on and wraps all others', async () => {
  expect(await resultOf(() => Promise.reject(refused))).toEqual({ ok: false, error: refused });
  const wrapped = await resultOf(() => Promise.reject('no network'));
  expect(wrapped.ok ? '' : String(wrapped.error)).toBe(
    'AppExceptionCode.unknown: \nError: no network',
  );
  expect(String(new AppException({ message: 'systemError', code: 'unknown' }))).toBe(
    'AppExceptionCode.unknown: \nnull',
  );
});
