/*
 * Checks who is told of a deed, and by which way: the notification list, a push to the device, or
 * neither. `receiver` signs a person in, registers a device for them and opens its push socket;
 * the tests then let somebody act, mostly through `send`, and compare what `news` returns. The
 * receiver has to be set up before the deed, or the deed would count as already known.
 */
import { expect, test } from 'vitest';
import { ask, listen, signIn, withService } from './testing';

withService();

const tokenOf = async (name: string) => (await signIn(`${name}@example.com`)).access;
const send = (token: string, path: string, form: Record<string, string>) =>
  ask(path, { token, form });

/** A person with a device. `news` returns their new notifications, listed and pushed. */
async function receiver(name: string) {
  const token = await tokenOf(name);
  // The push cloud issues the device token without a sign-in; the next call ties it to the person,
  // and the socket below listens for that same token.
  const device = (await ask('/cloud/push/token', { json: {} })).body.token;
  await send(token, '/push/add/', { device_token: device });
  const frames = await listen(`/cloud/push?token=${device}`);
  const list = async () => {
    // The answer is an object that holds the entries under index keys beside a `count`. With
    // `count` taken out, the remaining values are the notifications.
    const { count: _, ...entries } = (await ask('/notification/', { token })).body;
    return Object.values<{ id: number }>(entries);
  };
  // Remembers the entries that exist at the start, so that `news` lists only later ones.
  const known = new Set((await list()).map(({ id }) => id));
  const news = async () => ({
    listed: (await list()).filter(({ id }) => !known.has(id)),
    pushed: (await frames()).map(({ data }) => data),
  });
  return { token, device, news, frames };
}

const type = 'add-notification-to-user';
/**
 * `as const` keeps this a pair of path and form, so that it can be spread into the arguments of
 * `send`.
 */
const like = ['/favorite/', { picture_id: 'hana-rain' }] as const;
const comment = ['/comment/post/', { picture_id: 'hana-rain', body: 'Lovely' }] as const;
const mention = ['/comment/post/', { picture_id: 'most-liked', body: '@hana_draws look' }] as const;

test.each([
  [like, { favorite: true, picture_id: 'hana-rain' }, { post_id: 'hana-rain' }],
  [comment, { comment: true }, { post_id: 'hana-rain' }],
  [mention, { is_mention_comment: true }, { post_id: 'most-liked' }],
  [
    ['/follow/', { username: 'hana_draws' }] as const,
    { follow: true, is_follow: true, picture_id: '' },
    { user_id: 'kaze99' },
  ],
])('%j is listed and pushed', async ([path, form], entry, place) => {
  // The tables' deeds are aimed at this member, whose username is hana_draws; the kaze account
  // carries them out.
  const { news } = await receiver('member');
  await send(await tokenOf('kaze'), path, form);
  expect(await news()).toMatchObject({
    listed: [{ username: 'kaze99', ...entry }],
    pushed: [{ type, ...place }],
  });
});

// The second row shows the fallback: a device set to Korean gets the English text.
test.each([
  ['ru', '@kaze99 ставит лайк вашему арту.'],
  ['ko', '@kaze99 liked your pics.'],
])('a device that has registered in %s is pushed "%s"', async (language, body) => {
  const { token, frames } = await receiver('member');
  await ask('/user/initial/', { token, method: 'PUT', json: { language } });
  await send(await tokenOf('kaze'), ...like);
  expect(await frames()).toMatchObject([{ notification: { body } }]);
});

test('an invitation to a collection is listed with its pictures, and pushed', async () => {
  const { news } = await receiver('new');
  const json = { collection_id: 'quiet-skies', username: 'newcomer' };
  await ask('/collection/invite/user/', { token: await tokenOf('member'), json });
  // `{ length: 3 }` checks how many pictures come along, whatever their addresses are.
  expect(await news()).toMatchObject({
    listed: [{ collection: true, collection_id: 'quiet-skies', s3: { length: 3 } }],
    pushed: [{ type, collection_id: 'quiet-skies' }],
  });
});

test('nobody is told of their own deed, or across a block', async () => {
  const { token, news } = await receiver('member');
  for (const [path, form] of [like, comment, mention]) await send(token, path, form);
  await send(token, '/block/', { username: 'kaze99' });
  // The blocked person's comment is still accepted with 200; only the notification is left out,
  // both listed and pushed.
  expect((await send(await tokenOf('kaze'), ...mention)).status).toBe(200);
  expect(await news()).toEqual({ listed: [], pushed: [] });
});

test('a device that somebody else has signed in on gets the first one’s messages no longer', async () => {
  const { device, news } = await receiver('member');
  await send(await tokenOf('new'), '/push/add/', { device_token: device });
  await send(await tokenOf('kaze'), ...like);
  // The list belongs to the account and still shows the like. The push socket belongs to the
  // device, which now stands for the other account, so nothing arrives there.
  expect(await news()).toMatchObject({ listed: [{ favorite: true }], pushed: [] });
});

test('a like given again is listed once, and a deleted comment not at all', async () => {
  const { news } = await receiver('member');
  const token = await tokenOf('kaze');
  for (let taps = 0; taps < 3; taps += 1) await send(token, ...like);
  const { comment_id } = (await send(token, ...comment)).body;
  await send(token, '/comment/delete/', { comment_id });
  // Matching an array also compares its length, so a second like or the deleted comment would fail
  // here.
  expect((await news()).listed).toMatchObject([{ favorite: true }]);
});

test('a changed caption tells only those whom it newly mentions', async () => {
  const [member, sora] = [await receiver('member'), await receiver('sora')];
  const caption = 'With @hana_draws and @sora_no_iro';
  await ask('/picture/update/with-mentions/', {
    token: await tokenOf('sailor'),
    method: 'PATCH',
    json: { caption, prompt_status: 2, hashtags: [], is_archive: false },
  });
  // The member is mentioned in the new caption too, but gets no push, as only sora's mention is
  // new.
  expect((await member.news()).pushed).toEqual([]);
  expect((await sora.news()).listed).toMatchObject([{ is_mention_picture: true }]);
});

test('a request to follow is pushed once, and listed among the requests only', async () => {
  const { news } = await receiver('private');
  const token = await tokenOf('kaze');
  await send(token, '/follow/', { username: 'secret_garden' });
  await send(token, '/follow/', { username: 'secret_garden' });
  // Two requests lead to one push. Its data holds the type alone, and the notification list stays
  // without an entry.
  expect(await news()).toEqual({ listed: [], pushed: [{ type }] });
});

test('an inviter hears of a sign-up with their code, and anybody of a warning', async () => {
  const { token, news } = await receiver('new');
  const { invite_code } = (await ask('/invite/code/', { token })).body;
  const { body } = await ask('/cloud/sign-in/google', { json: { email: 'liam@example.com' } });
  await ask('/firebase_login/', { form: { id_token: body.idToken, language: 'en', invite_code } });
  await ask('/_control/restriction', {
    json: { email: 'new@example.com', warning_type: 0, cause: 3 },
  });
  // The newest comes first, so the warning stands before the sign-up that preceded it. The `cause`
  // set above returns as `ban_freeze_cause`.
  expect((await news()).listed).toMatchObject([
    { restrict: true, ban_freeze_cause: 3 },
    { follow: true, invite: true },
  ]);
});
