import { Capacitor } from '@capacitor/core';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Push } from '@/platform/cloud/push';
import { crashReporterProvider, pushProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { initializeAppPermissions } from './initialize_app_permissions';

const plugin = vi.hoisted(() => ({ getStatus: vi.fn(), requestPermission: vi.fn() }));
vi.mock('@capacitor/core', async (original) => ({
  ...(await original<typeof import('@capacitor/core')>()),
  registerPlugin: (name: string) => (name === 'AppTrackingTransparency' ? plugin : {}),
}));

let client: TestClient;

beforeEach(async () => {
  client = await startTestClient([
    override(pushProvider, { token: async () => 'phone' } as Push),
    override(crashReporterProvider, { setCollection() {}, record() {} }),
  ]);
  await client.signIn('member@example.com');
});
afterEach(async () => {
  vi.restoreAllMocks();
  vi.resetAllMocks();
  await client.close();
});

test.each([
  { platform: 'ios', status: 'notDetermined', questions: 1 },
  { platform: 'ios', status: 'denied', questions: 0 },
  { platform: 'ios', status: 'unreadable', questions: 0 },
  { platform: 'android', status: 'notDetermined', questions: 0 },
])(
  'on $platform with tracking $status: $questions questions, and the device is registered',
  async ({ platform, status, questions }) => {
    vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(platform);
    if (status === 'unreadable') plugin.getStatus.mockRejectedValue(new Error('not implemented'));
    else plugin.getStatus.mockResolvedValue({ status });

    await initializeAppPermissions(client.context, client.ref);
    expect(plugin.requestPermission).toHaveBeenCalledTimes(questions);
    expect(client.requests('/push/add/')).toMatchObject([{ body: { device_token: 'phone' } }]);
  },
);
