import { afterEach, expect, test, vi } from 'vitest';
import type { Push } from '@/platform/cloud/push';
import { memoryPreferences } from '@/platform/preferences';
import { inShell } from '@/platform/shell';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { success } from '@/shared/domain/result';
import { analyticsProvider, pushProvider } from '@/shared/services/device_providers';
import { delay } from '@/shared/utils/delay';
import { Container, override } from '@/state';
import { testContext } from '@/testing/test_context';
import { postDeviceToken } from '../data/post_device_token';
import {
  requestNotificationPermission,
  shouldRequestNotification,
} from './notification_permission';

vi.mock('../data/post_device_token', () => ({
  postDeviceToken: vi.fn(async () => success('done')),
}));
vi.mock('@/platform/shell', () => ({ inShell: vi.fn() }));

const logEvent = vi.fn();

afterEach(() => {
  vi.useRealTimers();
  vi.clearAllMocks();
});

/** A client whose screen closes once the tabs open. */
function startClient(push: Partial<Push>) {
  vi.useFakeTimers();
  const ref = new Container([
    override(pushProvider, push as Push),
    override(preferenceProvider, memoryPreferences()),
    override(analyticsProvider, { start() {}, setUserProperty() {}, logEvent }),
  ]);
  const replaceAll = vi.fn(async () => void Object.assign(context, { mounted: false }));
  const context = testContext({ router: { push: vi.fn(), replaceAll } as never });
  return { ref, context, replaceAll };
}

test('a push service that never answers holds up neither a sign-in nor the tabs', async () => {
  const { ref, context, replaceAll } = startClient({
    needsPermission: async () => false,
    requestPermission: async () => 'granted',
    token: () => new Promise(() => {}),
  });
  const mustAsk = shouldRequestNotification(context, ref);
  void requestNotificationPermission(context, ref, { isLaunch: false, navigate: true });
  await vi.advanceTimersByTimeAsync(5_000);
  expect(replaceAll).toHaveBeenCalledOnce();
  expect(await mustAsk).toBe(false);
});

test.each([
  { title: 'is not waited for, but counts late', isShell: false, logsOut: false, counts: 1 },
  { title: "doesn't count for the next person", isShell: false, logsOut: true, counts: 0 },
  { title: 'is waited for in a store app', isShell: true, logsOut: false, counts: 1 },
])('an answer about notifications $title', async ({ isShell, logsOut, counts }) => {
  vi.mocked(inShell).mockReturnValue(isShell);
  const { ref, context, replaceAll } = startClient({
    requestPermission: () => delay(60_000).then(() => 'granted'),
    token: async () => 'token',
  });
  void requestNotificationPermission(context, ref, { isLaunch: false, navigate: true });
  await vi.advanceTimersByTimeAsync(15_000);
  expect(replaceAll).toHaveBeenCalledTimes(isShell ? 0 : 1);
  if (logsOut) ref.personLeaves();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(replaceAll).toHaveBeenCalledOnce();
  expect(postDeviceToken).toHaveBeenCalledTimes(counts);
  expect(logEvent).toHaveBeenCalledTimes(counts);
  const isSettled = appBoolPreferenceProvider('alreadyShownNotificationPermissionDialog');
  expect(ref.read(isSettled)).toBe(counts === 1);
});
