/*
 * Checks how a character's persona is read, changed and sent, and how its chat room is found.
 * Apart from the table of dialogues, each test starts a client of its own, signs in as a member
 * whose characters suit the case, and closes the client at the end. The tests listen to a provider
 * before they read it repeatedly, and stage failures by giving a path the status 500.
 */
import { expect, test, vi } from 'vitest';
import { isLoaded } from '@/features/character/domain/character_detail';
import { readDialogue, writeDialogues } from '@/features/character/domain/dialogue';
import {
  characterDetailsProvider,
  characterToEdit,
} from '@/features/character/state/character_details';
import { charactersProvider, loadedCharacters } from '@/features/character/state/characters';
import { chatRoomRepositoryProvider } from '@/features/chat/data/chat_room_repository';
import { getMainCharacterWithChatRoom } from '@/features/chat/state/main_character_chat_room';
import { startTestClient } from '@/testing/test_client';

// The text before the first asterisk is the situation and the text after it the line; whatever
// follows a second asterisk is lost. Without an asterisk there is no situation at all, while a
// leading one gives an empty situation, and that difference survives writing. A dialogue with an
// empty line isn't written.
test.each([
  ['Hello', { line: 'Hello' }, ['Hello']],
  ['Morning*Hello*dropped', { situation: 'Morning', line: 'Hello' }, ['Morning*Hello']],
  ['*Hello', { situation: '', line: 'Hello' }, ['*Hello']],
  ['Morning*', { situation: 'Morning', line: '' }, []],
])('the dialogue "%s" is parsed and serialised', (item, dialogue, written) => {
  expect(readDialogue(item)).toEqual(dialogue);
  expect(writeDialogues([dialogue])).toEqual(written);
});

test('saving never blanks a persona: neither before its details are loaded, nor after a failed refresh', async () => {
  const client = await startTestClient();
  await client.signIn('member@example.com');
  const { ref } = client;
  const captainPlum = characterDetailsProvider(3);
  ref.listen(captainPlum, () => {});
  const details = ref.notifier(captainPlum);
  // Before the details are loaded, saving throws instead of returning a failed Result.
  await expect(details.savePersona({ isPublic: 2 })).rejects.toThrow();
  await vi.waitUntil(() => isLoaded(ref.read(captainPlum)));

  // With the details failing from here on, the fields that aren't changed have to come from what
  // was loaded before.
  client.answer('/character/detail/', 500);
  const written = { personality: 'Stern.', sampleSentence: ['Storm*Hold on!', 'Aye.'] };
  expect(await details.savePersona(written)).toEqual({ ok: true, value: 'created' });
  // Two fields were changed, yet the request carries the whole persona. The dialogues are joined
  // by a dollar sign, and the numbers are sent as text.
  expect(client.requests('/chat/charactersetting/').map(({ body }) => body)).toEqual([
    {
      character_id: '3',
      avatar_name: 'Captain Plum',
      sample_sentence: 'Storm*Hold on!$Aye.',
      is_public: '0',
      personality: 'Stern.',
      character_profile: '',
      language: 'ja',
    },
  ]);
  // The persona exists since the first save, so this one counts as an update. The refresh after it
  // must leave both changes in place.
  expect(await details.savePersona({ isPublic: 2 })).toEqual({ ok: true, value: 'updated' });
  await details.refreshCharacterDetails();
  expect(ref.read(captainPlum)).toMatchObject({ ...written, isPublic: 2 });
  await client.close();
});

test('a language that this client does not know outlasts a change of something else', async () => {
  const client = await startTestClient();
  await client.signIn('katya@example.com');
  const { ref } = client;
  ref.listen(charactersProvider, () => {});
  const { characters } = await loadedCharacters(ref);
  const snowflake = characterDetailsProvider(characters[0]!.characterId);
  ref.listen(snowflake, () => {});
  await vi.waitUntil(() => isLoaded(ref.read(snowflake)));
  // Only the visibility is passed, so the language has to be sent back as it was read, not
  // replaced by a default.
  expect(await ref.notifier(snowflake).savePersona({ isPublic: 0 })).toMatchObject({ ok: true });
  await ref.notifier(snowflake).refreshCharacterDetails();
  expect(ref.read(snowflake)).toMatchObject({ language: 'ru', isPublic: 0 });
  await client.close();
});

test('a form starts with the change that is being sent, and neither the next one nor an older answer undoes it', async () => {
  const client = await startTestClient();
  await client.signIn('member@example.com');
  const { ref } = client;
  const mio = characterDetailsProvider(1);
  const leave = ref.listen(mio, () => {});
  await vi.waitUntil(() => isLoaded(ref.read(mio)));
  // One matching request takes 100 milliseconds longer, which leaves time to look at the state
  // while a change is under way.
  const slow = { path: '/chat/charactersetting/*', milliseconds: 100, times: 1 };
  client.service.interventions.delay(slow);

  // The refresh starts before the change and is awaited after it, so its answer may still hold the
  // old personality.
  const refresh = ref.notifier(mio).refreshCharacterDetails();
  const first = ref.notifier(mio).savePersona({ personality: 'Bold.' });
  // Leaving and listening again stands for a page that is closed and a form that is opened during
  // the save.
  leave();
  await vi.waitUntil(() => client.requests('/chat/charactersetting/1/').length > 0);
  ref.listen(mio, () => {});
  // The form sees the pending change, while the provider still shows the stored persona.
  expect(characterToEdit(ref, ref.read(mio)).personality).toBe('Bold.');
  expect(ref.read(mio).personality).not.toBe('Bold.');
  const second = ref.notifier(mio).savePersona({ characterProfile: 'A florist.' });
  expect(await Promise.all([first, second])).toMatchObject([{ ok: true }, { ok: true }]);
  await refresh;
  expect(ref.read(mio)).toMatchObject({ personality: 'Bold.', characterProfile: 'A florist.' });

  client.answer('/chat/charactersetting/*', 500);
  expect(await ref.notifier(mio).savePersona({ personality: 'Shy.' })).toMatchObject({ ok: false });
  expect(ref.read(mio).personality).toBe('Bold.');
  await client.close();
});

test('the shortcut opens the room of the main character, else the first one, else none', async () => {
  const client = await startTestClient();
  await client.signIn('forest@example.com');
  const { ref } = client;
  const found = () => getMainCharacterWithChatRoom(ref);
  const startChat = (id: number) => ref.read(chatRoomRepositoryProvider).createChatRoom(id);
  const [luna, elowen, zero] = [5, 6, 7];

  expect(await found()).toEqual({ ok: true, value: undefined });
  await startChat(luna);
  expect(await found()).toMatchObject({ value: { roomTitle: 'Luna' } });
  await startChat(elowen);
  await startChat(zero);
  // Elowen's room is neither the oldest nor the newest of the three, so the order of creation
  // can't explain this answer.
  expect(await found()).toMatchObject({ value: { roomTitle: 'Elowen' } });
  // A failure must not look like having no room, which is a successful result with undefined.
  client.answer('/character/detail/', 500);
  expect(await found()).toMatchObject({ ok: false });
  await client.close();
});
