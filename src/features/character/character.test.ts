/*
 * Exercises the character feature from JSON reading to state: the first test calls the readers
 * directly, and the others sign in to a test client and watch providers while requests run.
 * `client.answer` scripts the reply to a path, which is how failures are staged, and
 * `client.requests` shows what was really sent. Each provider is listened to before it is used,
 * and every client is closed at the end of its test.
 */
import { expect, test, vi } from 'vitest';
import { startTestClient } from '@/testing/test_client';
import { characterRepositoryProvider } from './data/character_repository';
import { readCharacter } from './data/character_response';
import { emptyCharacterList, isReachLimit } from './domain/character_list_response';
import { swapsOfMove } from './domain/character_order';
import { characterDetailsProvider } from './state/character_details';
import { charactersProvider } from './state/characters';
import { chatStartableLatestCharactersProvider } from './state/chat_startable_characters';

test('an entry without an icon is unreadable, but not one whose icon is still being made', () => {
  const entry = { character_id: 5.9, avatar_id: 2, avatar_name: 'Mio', is_main: true, order: 2.0 };
  // The id 5.9 is cut to 5, not rounded to 6. An empty `s3` is accepted, while a missing one
  // throws an error that names the key.
  expect(readCharacter({ ...entry, s3: '' })).toMatchObject({ characterId: 5 });
  expect(() => readCharacter(entry)).toThrow('s3');
  // The empty list has 0 characters and a limit of 0 + 0, and 0 >= 0 counts as reached.
  expect(isReachLimit(emptyCharacterList)).toBe(true);
});

test('the characters of the signed-in person are renamed in place and deleted on the service', async () => {
  const client = await startTestClient();
  await client.signIn('member@example.com');
  const { ref } = client;
  ref.listen(charactersProvider, () => {});
  const characters = ref.notifier(charactersProvider);
  await characters.refreshCharacterList();
  const before = ref.read(charactersProvider);
  const [first, second] = before.characters;

  // No character has the id -1, so the state must stay the very same object; `toBe` checks
  // identity, not just equal content.
  characters.changeCharacterName(-1, 'Nobody');
  expect(ref.read(charactersProvider)).toBe(before);
  characters.changeCharacterName(second!.characterId, 'Renamed');
  expect(ref.read(charactersProvider)).toEqual({
    ...before,
    characters: before.characters.with(1, { ...second!, avatarName: 'Renamed' }),
  });

  // The access token has run out.
  client.service.world.clock.advance(2 * 60 * 60 * 1000);
  const repository = ref.read(characterRepositoryProvider);
  // This request still succeeds after the clock has moved on two hours, so an expired access token
  // must not surface as a failed result.
  const detail = await repository.getCharacterDetail(first!.characterId);
  expect(detail).toMatchObject({ ok: true, value: { avatarName: first!.avatarName } });
  // Deleting counts a 204 as a failure here. The list still holds the character, so reading it
  // again can't turn that failure into a success.
  client.answer('/character/delete/', 204);
  await expect(characters.deleteCharacter(first!.characterId)).rejects.toThrow('systemError');
  // Neither an older answer nor a failed one brings it back.
  const olderAnswer = characters.refreshCharacterList();
  // The refresh above was started before this deletion and is awaited only after it, so its answer
  // may still contain the deleted character.
  await characters.deleteCharacter(first!.characterId);
  client.answer('/character/list/', 500);
  // The outcome of the refresh is irrelevant, so its rejection is swallowed; only the list that
  // remains is checked.
  await olderAnswer.catch(() => {});
  expect(ref.read(charactersProvider).characters).toHaveLength(before.characters.length - 1);
  // A deleted character resets its details to the empty one.
  ref.listen(characterDetailsProvider(first!.characterId), () => {});
  await ref.notifier(characterDetailsProvider(first!.characterId)).refreshCharacterDetails();
  expect(ref.read(characterDetailsProvider(first!.characterId)).characterId).toBe(0);
  await client.close();
});

/** Somebody with four characters, whose ids are given in their first order. */
async function withFourCharacters() {
  const client = await startTestClient();
  await client.signIn('mika@example.com');
  const { ref } = client;
  ref.listen(charactersProvider, () => {});
  // Without this wait `shown()` below could capture the ids of a list that isn't loaded yet.
  await vi.waitUntil(() => ref.read(charactersProvider).phase === 'loaded');
  const list = () => ref.read(charactersProvider).characters;
  const shown = () => list().map(({ characterId }) => characterId);
  // The swaps are computed from the list as it is at the moment of the call, so a second move
  // starts from the optimistic order that the first one left.
  const move = (from: number, to: number) =>
    ref.notifier(charactersProvider).changeOrder(swapsOfMove(list(), from, to));
  // Each body becomes a pair of numbers in the order in which the form was built: first id, then
  // second id.
  const sent = () =>
    client.requests('/character/change/').map(({ body }) => Object.values(body!).map(Number));
  // `ids` is a snapshot of the first order, whereas `list`, `shown` and `sent` are functions that
  // read the current state on each call.
  return { client, ids: shown(), list, shown, move, sent };
}

test('two moves are optimistic, sent one after the other, and not undone by a refresh', async () => {
  const { client, ids, list, shown, move, sent } = await withFourCharacters();
  const [a, b, c, d] = ids;
  const refresh = () => client.ref.notifier(charactersProvider).refreshCharacterList();
  // Starting from a, b, c, d, the first move takes b past c and d, which gives a, c, d, b. The
  // second takes d from place 2 to the front past c and then a, which gives d, a, c, b. That makes
  // two swaps for each move.
  const done = Promise.all([refresh(), move(1, 3), move(2, 0), refresh()]);
  expect(shown()).toEqual([d, a, c, b]);
  const expected = list();
  // From here on any notification that shows another order fails the test, including one caused by
  // either refresh.
  client.ref.listen(charactersProvider, () => expect(list()).toEqual(expected));
  await done;
  expect(sent()).toEqual([
    [b, c],
    [b, d],
    [c, d],
    [a, d],
  ]);
  expect(list()).toEqual(expected);
  await client.close();
});

test('a failed swap rolls back its move and the next to the order of the service, even offline', async () => {
  const { client, ids, shown, move, sent } = await withFourCharacters();
  const [a, b, c, d] = ids;
  client.answer('/character/change/', 200);
  client.answer('/character/change/', 500);
  client.answer('/character/list/', 0, '', 5);
  // The first move needs the swaps a-b, a-c and a-d. The first is accepted and the second gets the
  // 500, so a-d and the whole second move are never sent, yet both promises reject.
  const outcomes = await Promise.allSettled([move(0, 3), move(1, 0)]);
  expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(sent()).toEqual([
    [a, b],
    [a, c],
  ]);
  // Only a-b was accepted, which turns a, b, c, d into b, a, c, d. The scripted answer for the
  // list doesn't supply this order.
  expect(shown()).toEqual([b, a, c, d]);
  await client.close();
});

test('the characters of others come in batches, each once, and again from the start', async () => {
  const client = await startTestClient();
  await client.signIn('member@example.com');
  const { ref } = client;
  const latest = chatStartableLatestCharactersProvider;
  const status = () => ref.read(latest).fetchStatus.kind;
  const names = () => ref.read(latest).items.map(({ avatarName }) => avatarName);
  ref.listen(latest, () => {});
  await vi.waitUntil(() => status() === 'data');
  const firstBatch = names();
  // Pages are fetched one at a time until the status is no longer `data`; the end of the list is
  // told apart by `lastData`.
  while (status() === 'data') await ref.notifier(latest).fetchNextPage();
  expect(status()).toBe('lastData');
  expect(names().length).toBeGreaterThan(2 * firstBatch.length);
  // A refresh drops the later batches instead of adding to them, so exactly the first batch is
  // left.
  await ref.notifier(latest).refresh();
  expect(names()).toEqual(firstBatch);
  await client.close();
});
