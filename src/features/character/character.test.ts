import { expect, test } from 'vitest';
import { startTestClient } from '@/testing/test_client';
import { characterRepositoryProvider } from './data/character_repository';
import { readCharacter } from './data/character_response';
import { emptyCharacterList, isReachLimit } from './domain/character_list_response';
import { characterDetailsProvider } from './state/character_details';
import { charactersProvider } from './state/characters';

test('an entry may lack a persona and a chat room, never its icon', () => {
  const entry = { character_id: 5.9, avatar_id: 2, avatar_name: 'Mio', is_main: true, order: 2.0 };
  expect(readCharacter({ ...entry, s3: '' })).toMatchObject({ characterId: 5, contentId: '5' });
  expect(() => readCharacter(entry)).toThrow('s3');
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

  characters.changeCharacterName(-1, 'Nobody');
  expect(ref.read(charactersProvider)).toBe(before);
  characters.changeCharacterName(second!.characterId, 'Renamed');
  expect(ref.read(charactersProvider)).toEqual({
    ...before,
    characters: before.characters.with(1, { ...second!, avatarName: 'Renamed' }),
  });

  const repository = ref.read(characterRepositoryProvider);
  const detail = await repository.getCharacterDetail(first!.characterId);
  expect(detail).toMatchObject({ ok: true, value: { avatarName: first!.avatarName } });
  client.answer('/character/delete/', 204);
  await expect(characters.deleteCharacter(first!.characterId)).rejects.toThrow('systemError');
  await characters.deleteCharacter(first!.characterId);
  await characters.refreshCharacterList();
  expect(ref.read(charactersProvider).characters).toHaveLength(before.characters.length - 1);
  // A character that is gone leaves the empty one in place.
  ref.listen(characterDetailsProvider(first!.characterId), () => {});
  await ref.notifier(characterDetailsProvider(first!.characterId)).refreshCharacterDetails();
  expect(ref.read(characterDetailsProvider(first!.characterId)).characterId).toBe(0);
  await client.close();
});
