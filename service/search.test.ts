import { expect, test } from 'vitest';
import { ask, signIn, withService } from './testing';

withService();

const tokenOf = async (email?: string) => (await signIn(email)).access;
const results = async (path: string, token: string) => (await ask(path, { token })).body.results;
const idsOf = (posts: readonly { picture_id: string }[]) => posts.map((post) => post.picture_id);

test('a search finds words in any case and width, but not in a prompt that is kept back', async () => {
  const token = await tokenOf();
  const find = async (words: string) =>
    idsOf(await results(`/search/pictures/?q=${encodeURIComponent(words)}`, token));
  const own = await tokenOf('sora@example.com');
  const posts = await results('/v3/picture/pictures/user-post/?username=sora_no_iro&page=1', own);
  const withStatus = (status: number) =>
    posts.find((post: { prompt_status: number }) => post.prompt_status === status);
  const [open, kept] = [withStatus(2), withStatus(0)];

  expect(await find(open.raw_character.toUpperCase())).toContain(open.picture_id);
  expect(await find(kept.raw_character)).not.toContain(kept.picture_id);
  expect(await find(kept.caption)).toContain(kept.picture_id);
  expect(await find('  ')).toEqual([]);
  const [first] = await results(`/search/hashtags/?q=${encodeURIComponent('＃Ｓｋｙ')}`, token);
  expect(first.name).toBe('sky');
});

test('a ranking holds the public posts of its levels by their likes, and a block leaves gaps', async () => {
  const token = await tokenOf();
  type Place = { username: string; rank: number; favorite_count: number };
  const ranking = (): Promise<Place[]> => results('/ranking/leagues/3/?page=1', token);
  const before = await ranking();
  const likes = before.map((place) => place.favorite_count);

  expect(before.map((place) => place.rank)).toEqual(before.map((_, index) => index + 1));
  expect(likes).toEqual(likes.toSorted((a, b) => b - a));
  expect(['hana_draws', 'katya_snow', 'forest_letters']).toEqual(
    expect.arrayContaining(before.map((place) => place.username)),
  );

  await ask('/block/', { token, form: { username: 'katya_snow' } });
  const others = before.filter((place) => place.username !== 'katya_snow');
  expect(others.length).toBeLessThan(before.length);
  expect((await ranking()).slice(0, others.length)).toEqual(others);

  const rookies: Place[] = await results(
    '/ranking/leagues/1/',
    await tokenOf('private@example.com'),
  );
  expect(rookies.map((place) => place.username)).not.toContain('secret_garden');
});
