import { afterEach, expect, test, vi } from 'vitest';
import type { Push } from '@/platform/cloud/push';
import { memoryPreferences } from '@/platform/preferences';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { analyticsProvider, pushProvider } from '@/shared/services/device_providers';
import { Container, override } from '@/state';
import { testContext } from '@/testing/test_context';
import {
  requestNotificationPermission,
  shouldRequestNotification,
} from './notification_permission';

afterEach(() => vi.useRealTimers());

test('a push service that never answers holds up neither a sign-in nor the tabs', async () => {
  vi.useFakeTimers();
  const silent: Partial<Push> = {
    needsPermission: async () => false,
    requestPermission: async () => 'granted',
    token: () => new Promise(() => {}),
  };
  const ref = new Container([
    override(pushProvider, silent as Push),
    override(preferenceProvider, memoryPreferences()),
    override(analyticsProvider, { start() {}, setUserProperty() {}, logEvent() {} }),
  ]);
  const replaceAll = vi.fn();
  const context = testContext({ router: { push: vi.fn(), replaceAll } as never });

  const mustAsk = shouldRequestNotification(context, ref);
  void requestNotificationPermission(context, ref, { isLaunch: false, navigate: true });
  await vi.advanceTimersByTimeAsync(5_000);
  expect(replaceAll).toHaveBeenCalledOnce();
  expect(await mustAsk).toBe(false);
});
