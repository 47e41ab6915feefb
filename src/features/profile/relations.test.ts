import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { analyticsProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { requestPrivacyChange } from './data/privacy_requests';
import { notFollowing } from './domain/relation';
import { onFollow } from './presentation/on_follow';
import { userBlock } from './presentation/user_block';
import { contentFiltersProvider } from './state/content_filters';
import { peopleChangesProvider } from './state/people_bus';
import { privacySettingsProvider } from './state/privacy_settings';
import { toggleFollow } from './state/relations';

vi.mock('@/shared/presentation/toasts/show_toast');

let client: TestClient;
const logEvent = vi.fn();
beforeEach(async () => {
  logEvent.mockClear();
  client = await startTestClient([override(analyticsProvider, { logEvent } as never)]);
  await client.signIn('member@example.com');
});
afterEach(() => client.close());

test.each([
  { what: 'a follow', username: 'budi.senja', told: ['follows', 'follows'], logged: 1 },
  { what: 'a failure', username: 'budi.senja', fails: true, told: ['follows', 'none'], logged: 0 },
  {
    what: 'a request',
    username: 'secret_garden',
    isPrivate: true,
    told: ['asked', 'asked'],
    logged: 0,
  },
  {
    what: 'an account taken as public',
    username: 'secret_garden',
    told: ['follows', 'asked'],
    logged: 0,
  },
])('$what is optimistic, sent once, and told again with the answer', async (example) => {
  const { ref } = client;
  const told: string[] = [];
  ref.read(peopleChangesProvider).add((change) => {
    if (change.kind === 'follow') {
      told.push(change.isFollow ? 'follows' : change.isRequested ? 'asked' : 'none');
    }
  });
  if (example.fails) client.answer('/follow/', 500);
  const target = { ...notFollowing, username: example.username, isPrivate: !!example.isPrivate };

  const first = toggleFollow(ref, target);
  await toggleFollow(ref, { ...target, isFollow: true });
  expect(told).toEqual(example.told.slice(0, 1));
  expect((await first).ok).toBe(!example.fails);
  expect(told).toEqual(example.told);
  expect(client.requests('/unfollow/')).toEqual([]);
  expect(logEvent).toHaveBeenCalledTimes(example.logged);
});

test('following a private stranger from elsewhere opens their page and sends nothing', async () => {
  const { ref, context, opened } = client;
  await onFollow(context, ref, { username: 'secret_garden', isFollow: false, isMe: false });
  expect(opened).toMatchObject([{ name: 'UserRouteRoute', args: { username: 'secret_garden' } }]);
  expect(client.requests('/follow/')).toEqual([]);
});

/** Puts the client on its tabs. Returns the mock that pops back to them. */
function standOnTabs() {
  const root = { pages: [], popToRoot: vi.fn() };
  Object.assign(client.context.router, { app: { root } });
  return root.popToRoot;
}

test('a second block before the answer to the first does not lift it', async () => {
  standOnTabs();
  const block = () => userBlock(client.context, client.ref, 'mika.moon');
  await Promise.all([block(), block()]);
  expect(client.requests('/block/')).toHaveLength(1);
  await block();
  expect(client.requests('/block/')).toHaveLength(2);
});

test.each([
  ['is found', false],
  ['is looked for again before the next try', true],
])('a block whose answer is lost %s, and is not lifted', async (_, isOffline) => {
  const popToRoot = standOnTabs();
  const block = () => userBlock(client.context, client.ref, 'mika.moon');
  client.loseAnswer('/block/');
  if (isOffline) {
    client.answer('/profile/detail/', 500);
    await expect(block()).rejects.toThrow();
  }
  await block();
  expect(client.requests('/block/')).toHaveLength(1);
  expect(popToRoot).toHaveBeenCalledOnce();
});

test('the filter is on until it is loaded, and a choice is optimistic and rolled back if it fails', async () => {
  const { ref } = client;
  const isOn = () => ref.read(contentFiltersProvider).isFilterEnabled;
  const turnOff = () => ref.notifier(privacySettingsProvider).choose('contentFilter', 'ALL');
  await ref.future(privacySettingsProvider);
  client.answer('/user/privacy/', 500);
  const failing = turnOff();
  expect(isOn()).toBe(false);
  await failing;
  expect(isOn()).toBe(true);

  await turnOff();
  ref.personComes({ isNewAccount: false });
  expect(isOn()).toBe(true);
  await ref.future(privacySettingsProvider);
  expect(isOn()).toBe(false);
});

test('a choice that this client does not know closes none of the settings, and stays', async () => {
  const { ref } = client;
  const stored = { is_private: false, content_filter: 'ALL', mention_privacy: 'PUBLIC' };
  client.answer('/user/privacy/', 200, { ...stored, comment_privacy: 'FRIENDS' });
  await ref.future(privacySettingsProvider);
  expect(ref.read(contentFiltersProvider).isFilterEnabled).toBe(false);
  await ref.notifier(privacySettingsProvider).choose('mentionPrivacy', 'PRIVATE');
  const [, change] = client.requests('/user/privacy/');
  expect(change?.body).toEqual({ mention_privacy: 'PRIVATE' });
});

test('two quick choices that both fail roll back to what was saved, not to the first of them', async () => {
  const { ref } = client;
  await ref.future(privacySettingsProvider);
  // After each choice is sent, the settings are read again.
  client.answer('/user/privacy/', 500, '', 4);
  const settings = ref.notifier(privacySettingsProvider);
  await Promise.all([
    settings.choose('commentPrivacy', 'FOLLOWING_ONLY'),
    settings.choose('commentPrivacy', 'PRIVATE'),
  ]);
  expect(ref.read(privacySettingsProvider).value?.commentPrivacy).toBe('PUBLIC');
});

test('what another device has chosen shows during a slow save, and stays if it can’t be read again', async () => {
  const { ref } = client;
  await ref.future(privacySettingsProvider);
  const settings = ref.notifier(privacySettingsProvider);
  const chosen = { isPrivate: true, commentPrivacy: 'PRIVATE' };
  await requestPrivacyChange(ref, { isPrivate: true });
  client.service.interventions.delay({
    path: '/user/privacy/',
    method: 'PATCH',
    milliseconds: 200,
    times: 1,
  });
  const saving = settings.choose('commentPrivacy', 'PRIVATE');
  await settings.refresh();
  expect(ref.read(privacySettingsProvider).value).toMatchObject(chosen);
  await saving;
  client.answer('/user/privacy/', 500);
  await settings.refresh();
  expect(ref.read(privacySettingsProvider)).toMatchObject({ kind: 'data', value: chosen });
});
