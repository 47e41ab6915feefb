import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Analytics } from '@/platform/cloud/analytics';
import type { Attribution } from '@/platform/cloud/attribution';
import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import { memoryPreferences } from '@/platform/preferences';
import { ABTestConfig } from '@/shared/config/ab_test_config';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { displayString, readSettings } from '@/shared/config/app_settings';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { trackSignUp } from './analytics/track';
import { AppBadgeCounter, countPushMessage } from './app_badge_counter';
import { deviceIdManagerProvider, deviceIdProvider } from './device_id_manager';
import { analyticsProvider, attributionProvider, crashReporterProvider } from './device_providers';

const analytics = { logEvent: vi.fn() };
const attribution = { logEvent: vi.fn() };
const record = vi.fn();
let client: TestClient;

beforeEach(async () => {
  client = await startTestClient([
    override(analyticsProvider, analytics as unknown as Analytics),
    override(attributionProvider, attribution as unknown as Attribution),
    override(crashReporterProvider, { record } as never),
  ]);
});
afterEach(async () => {
  vi.unstubAllGlobals();
  await client.close();
});

test('overlapping badge changes lose no increment and no reset', async () => {
  const setAppBadge = vi.fn(async () => {});
  vi.stubGlobal('navigator', { setAppBadge });
  const preferences = memoryPreferences({ app_notification_badge_count: 2 });
  const counter = new AppBadgeCounter(preferences);
  const push = (type: string) => countPushMessage(counter, { data: { type } });
  await Promise.all([
    push('reply-from-character'),
    counter.clearAppNotificationBadge(),
    push('add-notification-to-user'),
    push('reply-from-character'),
    push('something-new'),
    countPushMessage(counter, { data: {} }),
  ]);
  expect(preferences.getInt('app_notification_badge_count')).toBe(1);
  expect(preferences.getInt('chat_notification_badge_count')).toBe(2);
  expect(setAppBadge.mock.calls).toEqual([[3], [1], [2], [3]]);
});

test('a device is registered under one id, and the first time until it succeeds', async () => {
  await client.signIn('member@example.com');
  const manager = client.ref.read(deviceIdManagerProvider);
  client.answer('/user/initial/', 500);
  await manager.registerDeviceIdOneTime('en');
  expect(record).toHaveBeenCalledOnce();

  await Promise.all([manager.registerDeviceIdOneTime('ja'), manager.registerDeviceId('ja')]);
  await manager.registerDeviceIdOneTime('ja');
  const id = await client.ref.future(deviceIdProvider);
  expect(id).not.toBe('');
  expect(client.requests('/user/initial/').map(({ body }) => body)).toEqual([
    { device_id: null, language: 'en' },
    { device_id: null, language: 'ja' },
    { device_id: id, language: 'ja' },
  ]);
});

test('a new account is told to both services and starts with its first-run switches', () => {
  const onboarding = appBoolPreferenceProvider('shouldShowOnboarding');
  const seen: boolean[] = [];
  client.ref.listen(onboarding, (value) => seen.push(value));
  expect(client.ref.read(onboarding)).toBe(true);

  trackSignUp(client.ref, 'LoginMethod.email');
  for (const service of [analytics, attribution]) {
    expect(service.logEvent.mock.calls).toEqual([['Sign Up', { type: 'LoginMethod.email' }]]);
  }
  expect(seen).toEqual([false]);
  const preferences = client.ref.read(preferenceProvider);
  expect(preferences.getBool('shouldShowOnboarding')).toBe(false);
  expect(preferences.getBool('shouldInitializePermissions1')).toBe(true);
});

test('remote values, as their operators wrote them', () => {
  const config = new ABTestConfig(
    fixedRemoteConfig({
      sensitive_feature_available_250319_android: true,
      post_detail_pop_ratio: '6',
      image_to_character_notes: '["One person", 2]',
    }),
    'android',
  );
  expect(config.openSensitiveFeature).toBe(true);
  expect(config.postPopRatio).toBe(6);
  expect(config.imageToCharacterNotes).toEqual(['One person', '2']);
  expect(config.beautyScopeName(client.context)).toBe('Aesthetic Scope');
  const absent = new ABTestConfig(fixedRemoteConfig(), 'android');
  expect([absent.isQuestOpen, absent.rookieBonusQuantity, absent.imageToCharacterNotes]).toEqual([
    false,
    0,
    [],
  ]);
});

test('the settings name a missing key, and show no key to the staff', async () => {
  const file = await (await fetch(`${client.url}/settings.json`)).json();
  const { storageHost: _, ...incomplete } = file;
  expect(() => readSettings(incomplete)).toThrow('storageHost');
  expect(displayString(readSettings(file))).toBe(
    `    [apiHost]\n    ${client.url}\n\n    [webSocketHost]\n    ${file.webSocketHost}\n\n` +
      `    [preProcessHost]\n    ${client.url}\n\n    [enableNurture]\n    false\n  `,
  );
});
