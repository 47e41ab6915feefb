import { expect, test, vi } from 'vitest';
import { AccountSignInError, createAccountSignIn } from './account_sign_in';
import { createPush } from './cloud/push';
import { hapticSelection } from './haptics';
import { showIconBadge } from './icon_badge';
import { memorySecureStore, openSecureStore } from './secure_store';

/** Like the phones' own sides of these plugins. */
const phone = vi.hoisted(() => {
  const storage = {
    key: 'first phone',
    values: new Map<string, { value: string; sealedWith: string }>(),
    async keys() {
      return { value: [...storage.values.keys()] };
    },
    async get({ key }: { key: string }) {
      const held = storage.values.get(key);
      if (held?.sealedWith !== storage.key) throw new Error('Item with given key does not exist');
      return { value: held.value };
    },
    async set({ key, value }: { key: string; value: string }) {
      storage.values.set(key, { value, sealedWith: storage.key });
    },
    async remove({ key }: { key: string }) {
      await storage.get({ key });
      storage.values.delete(key);
    },
  };
  const badge = {
    display: 'prompt',
    questions: 0,
    count: 5,
    async checkPermissions() {
      return { display: badge.display };
    },
    async set({ count }: { count: number }) {
      if (badge.display === 'prompt') badge.questions += 1;
      badge.count = count;
    },
  };
  const haptics = {
    isSelecting: false,
    felt: 0,
    async selectionStart() {
      haptics.isSelecting = true;
    },
    async selectionChanged() {
      if (haptics.isSelecting) haptics.felt += 1;
    },
    async selectionEnd() {
      haptics.isSelecting = false;
    },
  };
  return { SecureStoragePlugin: storage, Badge: badge, Haptics: haptics };
});

vi.mock('@capacitor/core', () => {
  const refuse = async () => {
    throw Object.assign(new Error('not implemented'), { code: 'UNIMPLEMENTED' });
  };
  const missing = new Proxy({}, { get: () => refuse });
  return {
    Capacitor: { isNativePlatform: () => true, isPluginAvailable: (name: string) => name in phone },
    registerPlugin: (name: string) => (name in phone ? phone[name as keyof typeof phone] : missing),
  };
});

test('secrets that a new phone has got without their key read as absent, and can be replaced', async () => {
  const store = openSecureStore();
  for (const key of ['refresh', 'access']) await store.write(key, 'token');
  expect(await store.read('refresh')).toBe('token');

  phone.SecureStoragePlugin.key = 'second phone';
  expect(await store.read('refresh')).toBeUndefined();
  await store.write('refresh', 'new token');
  await store.delete('access');
  await store.delete('deviceId');
  expect(await openSecureStore().read('refresh')).toBe('new token');
  expect([...phone.SecureStoragePlugin.values.keys()]).toEqual(['refresh']);
});

test('the badge follows once notifications are allowed, and never asks for that itself', async () => {
  await showIconBadge(0);
  expect(phone.Badge).toMatchObject({ questions: 0, count: 5 });
  phone.Badge.display = 'granted';
  await showIconBadge(0);
  expect(phone.Badge.count).toBe(0);
});

test('every selection is felt', async () => {
  hapticSelection();
  hapticSelection();
  expect(phone.Haptics).toMatchObject({ felt: 2, isSelecting: false });
});

test('an application without keys for them has no push messages and no account sign-in', async () => {
  const push = createPush({ cloudHost: '', platform: 'ios' }, memorySecureStore());
  push.onOpened(() => {})();
  push.onBackgroundMessage(() => {})();
  expect([await push.needsPermission(), await push.token()]).toEqual([false, undefined]);

  const accounts = createAccountSignIn('');
  const choice = accounts.signIn('google', new AbortController().signal);
  // The provider's own refusals are not always told to the user.
  await expect(choice).rejects.not.toBeInstanceOf(AccountSignInError);
  await accounts.signOut();
});
