import { afterAll, beforeAll, expect, test } from 'vitest';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { officialNotificationRepositoryProvider } from './official_notification_repository';

let client: TestClient;
const path = '/notification/official/';
const fetchList = () =>
  client.ref.read(officialNotificationRepositoryProvider).getOfficialNotifications();
const latest = () => client.ref.read(preferenceProvider).getInt('officialNotification');

const texts = { title_en: 'News', title_ja: 'お知らせ', body_en: 'Text', body_ja: '本文' };
const item = { ...texts, link_en: null, time: '2026-01-02T03:04:05Z', id: 7 };

beforeAll(async () => {
  client = await startTestClient();
  await client.signIn('member@example.com');
});
afterAll(() => client.close());

test.each([
  { what: 'no count', body: {} },
  { what: 'a missing member', body: { count: 2, 0: item } },
  { what: 'a missing title', body: { count: 1, 0: { ...item, title_ja: null } } },
  { what: 'a time that is none', body: { count: 1, 0: { ...item, time: 'soon' } } },
])('$what fails and marks nothing as seen', async ({ body }) => {
  client.answer(path, 200, body);
  await expect(fetchList()).resolves.toMatchObject({ ok: false });
  expect(latest()).toBeUndefined();
});

test('a list comes newest first, and its newest counts as seen', async () => {
  client.answer(path, 200, { count: 2, 0: item, 1: { ...item, id: 6 } });
  await expect(fetchList()).resolves.toMatchObject({
    ok: true,
    value: [{ id: 7, titleEn: 'News', linkEn: '', linkJa: '' }, { id: 6 }],
  });
  expect(latest()).toBe(7);
  client.answer(path, 200, { count: 0 });
  await expect(fetchList()).resolves.toEqual({ ok: true, value: [] });
  expect(latest()).toBe(7);
});
