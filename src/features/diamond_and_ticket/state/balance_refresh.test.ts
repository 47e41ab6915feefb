// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import { AppException } from '@/shared/domain/app_exception';
import { failure, success } from '@/shared/domain/result';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import { Container, override } from '@/state';
import { diamondRepositoryProvider } from '../data/diamond_repository';
import { balanceRefreshProvider } from './balance_refresh';
import { asyncDiamondProvider } from './diamond_state';

// Later tests must not inherit the fake clock.
afterEach(() => void vi.useRealTimers());

test('the balance is fetched after each even hour, once for all headers', async () => {
  // Ten seconds before the hour. The refresh waits until 15 seconds after it, so the timer is due
  // in 25 seconds, at 14:00:15.
  vi.useFakeTimers({ now: Date.parse('2024-10-09T13:59:50Z') });
  const getDiamond = vi.fn(async () => success({}));
  const container = new Container([
    override(remoteConfigProvider, fixedRemoteConfig({ ticket_interval_hours: 3 })),
    override(diamondRepositoryProvider, { getDiamond } as never),
  ]);
  // Two listeners stand for two headers that share one timer. The third keeps the balance in use,
  // so invalidating it leads to a new request.
  const stops = [balanceRefreshProvider, balanceRefreshProvider, asyncDiamondProvider].map(
    (shown) => container.listen<unknown>(shown, () => {}),
  );
  // One millisecond too early: only the request of the first load has been made. The next step
  // reaches 14:00:15, although 14:00 is no multiple of the configured 3 hours, as the refresh
  // follows refillHours.
  await vi.advanceTimersByTimeAsync(24_999);
  expect(getDiamond).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(1);
  expect(getDiamond).toHaveBeenCalledTimes(2);
  // The timer sets itself again for 16:00:15, exactly two hours on.
  await vi.advanceTimersByTimeAsync(2 * 60 * 60 * 1000);
  expect(getDiamond).toHaveBeenCalledTimes(3);
  // Coming back to the page refetches at once, without waiting for the timer.
  document.dispatchEvent(new Event('visibilitychange'));
  await vi.advanceTimersByTimeAsync(0);
  expect(getDiamond).toHaveBeenCalledTimes(4);

  // With no listener left the timer is cleared, so two more hours bring no request.
  for (const stop of stops) stop();
  await vi.advanceTimersByTimeAsync(2 * 60 * 60 * 1000);
  expect(getDiamond).toHaveBeenCalledTimes(4);
});

test('a balance that failed to load is fetched again while it is shown', async () => {
  vi.useFakeTimers();
  const refusal = failure(new AppException({ message: 'systemError', code: 'unknown' }));
  const getDiamond = vi.fn().mockResolvedValue(refusal);
  const container = new Container([override(diamondRepositoryProvider, { getDiamond } as never)]);
  // Stops listening at once, so the request fails when nothing shows the balance any more, and a
  // minute passes without a retry.
  container.listen(asyncDiamondProvider, () => {})();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(getDiamond).toHaveBeenCalledOnce();

  // The second request fails as well and the third succeeds 3 seconds later. The rest of the
  // minute adds none, since only a failure sets the retry timer.
  getDiamond.mockResolvedValueOnce(refusal).mockResolvedValue(success({}));
  container.listen(asyncDiamondProvider, () => {});
  await vi.advanceTimersByTimeAsync(60_000);
  expect(container.read(asyncDiamondProvider).kind).toBe('data');
  expect(getDiamond).toHaveBeenCalledTimes(3);
});
