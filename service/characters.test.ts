/*
 * Checks, with the tokens of different accounts, who may see a character and who may create or
 * change its persona.
 */
import { expect, test } from 'vitest';
import { ask, signIn, withService } from './testing';

withService();

/**
 * Without an address signIn uses its default account, which in the second test is the owner of
 * character 3.
 */
const tokenOf = async (email?: string) => (await signIn(email)).access;

test.each([
  ['its owner', 'mika@example.com', ['Luna', 'Nocturne', 'Selene', 'Umbra']],
  ['a follower', 'katya@example.com', ['Luna', 'Nocturne']],
  ['somebody whom the owner follows', 'sailor@example.com', ['Luna', 'Selene']],
  ['a stranger', 'new@example.com', ['Luna']],
])('%s sees the characters whose scope lets them', async (_, email, names) => {
  const listFor = async (token: string): Promise<{ character_id: number; avatar_name: string }[]> =>
    (await ask('/character/list?username=mika.moon', { token })).body.characters;
  const token = await tokenOf(email);
  expect((await listFor(token)).map((entry) => entry.avatar_name)).toEqual(names);
  // Mika's list has all four characters, so its ids include those that this account's list leaves
  // out. A stranger must get 200 for Luna and 403 for the other three.
  for (const { character_id, avatar_name } of await listFor(await tokenOf('mika@example.com'))) {
    const form = { character_id: String(character_id) };
    const { status } = await ask('/character/detail/', { token, form });
    expect(status).toBe(names.includes(avatar_name) ? 200 : 403);
  }
});

test('a persona is created once, and only its owner changes it or the name', async () => {
  const [owner, other] = [await tokenOf(), await tokenOf('sora@example.com')];
  const persona = {
    character_id: '3',
    avatar_name: 'Plum',
    sample_sentence: '',
    is_public: '2',
    personality: '',
    character_profile: '',
    language: 'en',
  };
  const create = (token: string) => ask('/chat/charactersetting/', { token, json: persona });
  // The other account tries first, while there is no persona yet, so its 403 can only be about
  // ownership. The owner's second attempt fails with 400 because the first one succeeded.
  expect((await create(other)).status).toBe(403);
  const { status, body } = await create(owner);
  // The sample sentence is sent as an empty text and comes back as an empty list.
  expect([status, body.sample_sentence]).toEqual([201, []]);
  expect((await create(owner)).status).toBe(400);

  const path = `/chat/charactersetting/${body.charactersetting_id}/`;
  expect((await ask(path, { method: 'PATCH', token: other, form: persona })).status).toBe(403);
  expect((await ask('/character/name/', { token: other, form: persona })).status).toBe(403);
});
