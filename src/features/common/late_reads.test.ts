/*
 * Checks that a change made while an older read is still under way isn't overwritten when the
 * answer to that read finally arrives. A case consists of a path, a read, a change and a look at
 * the shown state, and one test body runs them all. `holdBack` replaces the global `fetch` and
 * keeps an answer until the change is made, so the order of events is fixed and not left to
 * timing.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  postCollectionDetailProvider,
  updatePostCollection,
} from '@/features/post_collection/state/post_collections';
import { requestProfileEdit } from '@/features/profile/data/profile_edit_requests';
import { profileToEdit } from '@/features/profile/presentation/edit/save_profile';
import { getMyProfile, myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import { privacySettingsProvider } from '@/features/profile/state/privacy_settings';
import { claimReward, missionsProvider } from '@/features/quest/state/missions';
import type { Ref } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';

let client: TestClient;
beforeEach(async () => {
  client = await startTestClient();
  await client.signIn('member@example.com');
});
afterEach(async () => {
  // Removes the stub of a test that ended before its held read came through.
  vi.unstubAllGlobals();
  await client.close();
});

/** Lets the service answer the next read of a path, but delivers the answer only when called. */
function holdBack(path: string) {
  const { fetch } = globalThis;
  let deliver = () => {};
  const delivery = new Promise<void>((done) => {
    deliver = done;
  });
  // The executor of a promise runs at once, so the stub is in place before `holdBack` returns.
  const isRead = new Promise<void>((read) => {
    vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
      // The service answers before anything waits, so the held answer describes the state before
      // the change.
      const answer = await fetch(...request);
      if (!String(request[0]).includes(path)) return answer;
      // From here on, new requests go straight through. Otherwise a change that uses the same path
      // would wait for a `deliver` that comes after it.
      vi.stubGlobal('fetch', fetch);
      read();
      await delivery;
      return answer;
    });
  });
  return { isRead, deliver };
}

interface Case {
  readonly path: string;
  readonly read: (ref: Ref) => Promise<unknown>;
  readonly change: (ref: Ref) => unknown;
  /**
   * Has to give exactly `false` before the change and `true` after it: `toBe` doesn't accept
   * undefined in place of `false`.
   */
  readonly shown: (ref: Ref) => unknown;
}

const mission = 1003;

test.each<[what: string, Case]>([
  [
    "a profile's new bio",
    {
      path: 'profile/me/',
      read: getMyProfile,
      async change(ref) {
        const edit = { ...profileToEdit(ref), bio: 'new' };
        await requestProfileEdit(ref, edit, { year: 2000, month: 1, day: 1 });
        ref.notifier(myProfileNotifierProvider).takeEdit(edit);
      },
      shown: (ref) => ref.read(myProfileNotifierProvider).bio === 'new',
    },
  ],
  [
    "a collection's new title",
    {
      path: 'collection/quiet-skies/detail/',
      read: (ref) => ref.future(postCollectionDetailProvider('quiet-skies')),
      change: (ref) => updatePostCollection(ref, 'quiet-skies', { name: 'new', caption: '' }),
      shown: (ref) => ref.read(postCollectionDetailProvider('quiet-skies')).value?.name === 'new',
    },
  ],
  [
    'a privacy choice',
    {
      path: 'user/privacy/',
      async read(ref) {
        await ref.future(privacySettingsProvider);
        // The test body doesn't invalidate this provider as it does the other two, so the read
        // asks for a refresh itself.
        await ref.notifier(privacySettingsProvider).refresh();
      },
      change: (ref) => ref.notifier(privacySettingsProvider).choose('isPrivate', true),
      shown: (ref) => ref.read(privacySettingsProvider).value?.isPrivate,
    },
  ],
  [
    'a reward that was received',
    {
      path: 'quest/missions/',
      read: (ref) => ref.future(missionsProvider),
      change: (ref) => claimReward(ref, mission),
      shown: (ref) =>
        ref.read(missionsProvider).value?.find(({ missionId }) => missionId === mission)
          ?.rewardReceived,
    },
  ],
])('%s outlives a read that was already under way', async (_, { path, read, change, shown }) => {
  const { ref } = client;
  ref.listen(postCollectionDetailProvider('quiet-skies'), () => {});
  ref.listen(missionsProvider, () => {});
  // Loads the old value first, so that a later `true` has to come from the change.
  await read(ref);
  expect(shown(ref)).toBe(false);

  const { isRead, deliver } = holdBack(path);
  ref.invalidate(postCollectionDetailProvider('quiet-skies'));
  ref.invalidate(missionsProvider);
  // Not awaited here, as it can't finish before `deliver` is called.
  const late = read(ref);
  await isRead;
  await change(ref);
  // Lets callbacks that are already queued as microtasks run before the state is checked.
  await Promise.resolve();
  expect(shown(ref)).toBe(true);
  deliver();
  await late;
  // The late answer has arrived by now. A state that simply adopted it would show the old value
  // again.
  expect(shown(ref)).toBe(true);
});
