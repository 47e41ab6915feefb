import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { analyticsProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { seededUser } from '../../../../../service/world/users';
import { profileToEdit, saveProfile } from './save_profile';

vi.mock('@/shared/presentation/toasts/show_toast');

let client: TestClient;

beforeEach(async () => {
  client = await startTestClient([override(analyticsProvider, { logEvent() {} } as never)]);
});
afterEach(() => client.close());

test.each([
  ['keeps its birthday', [1998, 4, 12]],
  ['without a birthday is given none', undefined],
] as const)('an account that saves its profile %s', async (_what, birthday) => {
  const user = Object.assign(seededUser(client.service.world, 'hana_draws'), { birthday });
  await client.signIn('member@example.com');
  const close = vi.fn();

  const profile = { username: 'hana_paints', name: 'Hana', bio: '', link: '' };
  const saving = saveProfile(Object.assign(client.context, { close }), client.ref, profile);
  expect(profileToEdit(client.ref), 'what a form starts with that is opened now').toEqual(profile);
  await saving;

  expect(user).toMatchObject({ ...profile, birthday });
  expect(close).toHaveBeenCalledOnce();
});
