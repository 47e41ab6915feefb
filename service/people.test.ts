/*
 * Checks what passes between accounts: follows and requests to follow, blocks, invitations and the
 * link to X. The tests act through HTTP calls with the tokens of two people where both sides
 * matter, and read the result back from lists and profiles. The last one checks the seed data
 * alone.
 */
import { expect, test } from 'vitest';
import { people } from './seed/people';
import { ask, signIn, withService } from './testing';

withService();

const tokenOf = async (email?: string) => (await signIn(email)).access;
const names = (people: readonly { username: string }[]) => people.map(({ username }) => username);

test('a private account shows its followers only to those whom it has accepted', async () => {
  const [token, owner] = [await tokenOf(), await tokenOf('private@example.com')];
  const followers = async () =>
    names((await ask('/users/followers/?username=secret_garden', { token })).body.results);
  const accept = () =>
    ask('/received-follow-requests/accept/', { token: owner, form: { username: 'hana_draws' } });

  // There is nothing to accept before the request is made. Asking alone opens nothing either: the
  // followers stay hidden until the owner accepts.
  expect((await accept()).status).toBe(404);
  const asked = await ask('/follow/', { token, form: { username: 'secret_garden' } });
  expect(asked.body.state).toBe('REQUESTED');
  expect(await followers()).toEqual([]);
  await accept();
  expect(await followers()).toEqual(['hana_draws', 'tea_and_dragons', 'sora_no_iro']);
});

test('a block ends both follows, and keeps the two apart until it is lifted', async () => {
  const [token, blocked] = [await tokenOf(), await tokenOf('sora@example.com')];
  const block = () => ask('/block/', { token, form: { username: 'sora_no_iro' } });
  const follow = () => ask('/follow/', { token: blocked, form: { username: 'hana_draws' } });

  await block();
  expect((await follow()).status).toBe(403);
  expect((await ask('/search/users/?q=hana', { token: blocked })).body.results).toEqual([]);
  // The same call blocks and lifts: the second one answers 'lift'.
  expect((await block()).body).toEqual({ message: 'lift' });
  const seen = await ask('/profile/detail/?username=hana_draws', { token: blocked });
  // Lifting the block does not bring the ended follow back, so sora has to follow anew below.
  expect(seen.body).toMatchObject({ is_follow: false, followee_count: 7 });
  expect((await follow()).body.state).toBe('FOLLOWING');
});

test('an invitation pays once, to its owner, and only when it is fulfilled', async () => {
  const [token, other] = [await tokenOf(), await tokenOf('staff@example.com')];
  const [ongoing, achieved] = (await ask('/invite/missions/', { token })).body;
  const receive = async ({ id }: { id: number }, token: string) =>
    (await ask(`/invite/missions/${id}/receive/`, { token, json: {} })).status;
  // The calls run in the order written. The unfulfilled mission is refused with 400, somebody
  // else's is not found, the owner is paid once, and the repeat is refused.
  expect([
    await receive(ongoing, token),
    await receive(achieved, other),
    await receive(achieved, token),
    await receive(achieved, token),
  ]).toEqual([400, 404, 200, 400]);
});

test('the page of X links the account that asked for it, once', async () => {
  const token = await tokenOf();
  const { pathname } = new URL((await ask('/x/link/', { token, json: {} })).body.url);
  // Asking for the page links nothing yet; only the POST to its address does.
  expect((await ask('/x/link/', { token })).body.is_link_success).toBe(false);
  // No token is sent here: the path alone tells which account to link. It works once, so the
  // repeat gives 404.
  expect((await ask(pathname, { method: 'POST' })).status).toBe(200);
  expect((await ask(pathname, { method: 'POST' })).status).toBe(404);
  expect((await ask('/x/link/', { token })).body).toEqual({ is_link_success: true, post_count: 0 });
  expect((await ask('/x/link/', { token, json: {} })).status).toBe(409);
});

test('an account that is made public takes all who have asked as its followers', async () => {
  const token = await tokenOf('private@example.com');
  await ask('/user/privacy/', { token, method: 'PATCH', json: { is_private: false } });
  const followers = await ask('/users/followers/?username=secret_garden', { token });
  // Only the two who had asked are looked for, since the list also holds the earlier followers.
  expect(names(followers.body.results)).toEqual(
    expect.arrayContaining(['mika.moon', 'yume_lurker']),
  );
});

test('whom a seeded bio mentions can be found', () => {
  const mentioned = people.flatMap(({ bio }) => bio.match(/(?<=@)\w+/g) ?? []);
  expect(people.map(({ username }) => username)).toEqual(expect.arrayContaining(mentioned));
});
