/*
 * Follows what a guest has made through the sign-up: it becomes a character, or goes on to the
 * next design screen, or is left alone. The tests fill the shared guestDesign or the picture's
 * address, announce who has signed in, and then call registerHeldDesign. Failures are queued on
 * the client beforehand, and the requests it recorded show what was really sent.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { fixedRemoteConfig } from '@/platform/cloud/remote_config';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { saveToken } from '@/shared/network/session';
import { crashReporterProvider, remoteConfigProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { getCharacterPrompt } from '../data/catalogue';
import { beginDesign } from './begin_design';
import { currentEntry, newDesign } from './design_state';
import { guestMustWaitUntil } from './guest_allowance';
import { guestDesign, i2cBaseImageS3Provider } from './held_design';
import { registerHeldDesign } from './register_held_design';

let client: TestClient;
// Each test gets a client and state of its own. The limits of 3 designs and 3 hours are what the
// last test counts with.
beforeEach(async () => {
  const config = fixedRemoteConfig({ max_avatar_generation_count: 3, avatar_hours_threshold: 3 });
  client = await startTestClient([
    override(remoteConfigProvider, config),
    override(crashReporterProvider, { record() {} } as never),
  ]);
});
afterEach(() => client.close());

/**
 * The design has to come before the sign-in, as it is held from the time when its owner was still
 * a guest.
 */
async function designAsGuest(): Promise<void> {
  beginDesign(client.ref, guestDesign, await getCharacterPrompt(client.ref));
  await client.signIn('new@example.com');
}

test('a guest with the tokens of an expired session can load the catalogue', async () => {
  await saveToken(client.ref, 'over', 'over');
  // Only the first request is refused, so the full catalogue below shows that the client tried
  // again.
  client.answer('/character/prompts/', 401);
  expect((await getCharacterPrompt(client.ref)).size).toBe(14);
});

// Each row lists the statuses queued for the registration. The single 400 would be followed by a
// success if it were sent again, so its false also shows that a refusal isn't repeated.
test.each([
  ['a design that fails once is sent again', [500], true],
  ['one that fails again is what its owner goes on with', [500, 500], false],
  ['a refused one too', [400], false],
] as const)('%s', async (_, failures, isRegistered) => {
  const { ref } = client;
  await designAsGuest();
  // Kept to compare by identity later: beginDesign hands over the held history itself, not a copy.
  const made = currentEntry(ref, guestDesign);
  ref.personComes({ isNewAccount: true });
  for (const status of failures) client.answer('/character/quick-register/', status);
  expect(await registerHeldDesign(ref)).toMatchObject({ ok: isRegistered });
  // The default design has no picture id, which is sent as the text 'null'.
  const sent = { picture_id: 'null', accessory: '', use_websocket: 'true' };
  expect(client.requests('/character/quick-register/').at(-1)).toMatchObject({ body: sent });

  const next = newDesign('guest');
  beginDesign(ref, next, await getCharacterPrompt(ref));
  expect(currentEntry(ref, next) === made).toBe(!isRegistered);
  // Nothing is held any more in either case: the design was registered, or the new screen has
  // taken it over.
  expect(await registerHeldDesign(ref)).toBeUndefined();
});

test('whoever opens the design screen while their design is being registered begins another one', async () => {
  const { ref } = client;
  await designAsGuest();
  const made = currentEntry(ref, guestDesign);
  ref.personComes({ isNewAccount: true });
  // Not awaited yet, so the next screen begins while the request is still under way.
  const registration = registerHeldDesign(ref);
  const next = newDesign('guest');
  beginDesign(ref, next, await getCharacterPrompt(ref));
  // If the new screen took over the same entry, one design could become two characters.
  expect(currentEntry(ref, next)).not.toBe(made);
  expect(await registration).toMatchObject({ ok: true });
});

test('an uploaded picture replaces the design, also if it fails once', async () => {
  await designAsGuest();
  const picture = `${client.settings.storageHost}/character/default/standing.webp`;
  // Now both a design and a picture are held, and the picture has to win.
  client.ref.notifier(i2cBaseImageS3Provider).set(picture);
  client.answer('/character/avatar-create-from-image/', 500);
  expect(await registerHeldDesign(client.ref)).toMatchObject({ ok: true });
  expect(client.requests('/character/avatar-create-from-image/')).toMatchObject([
    { status: 500, body: { s3_url: picture } },
    { status: 200, body: { s3_url: picture } },
  ]);
  // The design isn't sent as well, and the address is forgotten once it has been used.
  expect(client.requests('/character/quick-register/')).toEqual([]);
  expect(client.ref.read(i2cBaseImageS3Provider)).toBeUndefined();
});

test('an uploaded picture makes one character if its answer and the count are lost', async () => {
  await designAsGuest();
  const picture = `${client.settings.storageHost}/character/default/standing.webp`;
  client.ref.notifier(i2cBaseImageS3Provider).set(picture);
  // With the count failing too, neither source tells the client whether the character was made. It
  // still must not ask for a second one.
  client.answer('/avatar/generate_counts', 500);
  client.loseAnswer('/character/avatar-create-from-image/');
  expect(await registerHeldDesign(client.ref)).toMatchObject({ ok: true });
  expect(client.requests('/character/avatar-create-from-image/')).toHaveLength(1);
});

test('an existing account gets no character from the design of a guest', async () => {
  await designAsGuest();
  client.ref.personComes({ isNewAccount: false });
  // Undefined means that nothing was attempted, unlike a result that isn't ok.
  expect(await registerHeldDesign(client.ref)).toBeUndefined();
});

test('a guest who has used up the designs has to wait until the window ends', async () => {
  const preferences = client.ref.read(preferenceProvider);
  // A quarter past the given hour on 1 January 2025 in local time, as months count from 0.
  const at = (hours: number) => new Date(2025, 0, 1, hours, 15);
  await preferences.set('avatarGenerationCount', 3);
  // The count is used up, but without a time of the last design there is no window to wait for.
  expect(guestMustWaitUntil(client.ref, at(12))).toBeUndefined();
  await preferences.set('lastAvatarGeneratedTime', '2025-01-01 10:15:00.000');
  // 10:15 and 3 hours give 13:15. The next check is at exactly that time, which is already free
  // and resets the count.
  expect(guestMustWaitUntil(client.ref, at(12))).toEqual(at(13));
  expect(guestMustWaitUntil(client.ref, at(13))).toBeUndefined();
  expect(preferences.getInt('avatarGenerationCount')).toBe(0);
});
