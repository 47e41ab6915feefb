/*
 * Checks who may write, hide and delete comments, who is sent the hidden ones, and when a mention
 * counts. Each test signs in as several accounts and compares what the same request gives to each.
 */
import { expect, test } from 'vitest';
import { ask, signIn, withService } from './testing';

withService();

const tokenOf = async (email?: string) => (await signIn(email)).access;
const write = (token: string, picture_id: string, more: Record<string, string> = {}) =>
  ask('/comment/post/', { token, form: { picture_id, body: 'Hello', ...more } });
/**
 * The body is an object with a count and the comments under the keys 0, 1 and so on, which the
 * expectations below look up.
 */
const read = async (token: string, picture_id: string) =>
  (await ask('/comment/get/', { token, form: { picture_id } })).body;

test.each([
  ['open to all', 'member', 'most-liked', 200],
  ['closed', 'member', 'katya-snow-1', 403],
  ['closed, for the owner too', 'katya', 'katya-snow-1', 403],
  ['for followees, by one', 'member', 'minji-art-1', 200],
  ['for followees, by a mere follower', 'member', 'kaze99-1', 403],
  ['for followees, by the owner', 'kaze', 'kaze99-1', 200],
])('a comment where comments are %s', async (_, writer, post, status) => {
  expect((await write(await tokenOf(`${writer}@example.com`), post)).status).toBe(status);
});

test('only the owner hides and is sent what is hidden; only the writer deletes', async () => {
  const [owner, writer] = [await tokenOf(), await tokenOf('sora@example.com')];
  const post = 'hana-rain';
  const parent = String((await write(writer, post)).body.comment_id);
  const replyWith = (reply_picture_id: string) =>
    write(writer, post, { reply_id: parent, reply_picture_id });
  // The same reply is refused with one picture and accepted with another, so the 400 is about the
  // picture.
  expect((await replyWith('hana-first')).status).toBe(400);
  const reply = String((await replyWith('sora-no-iro-1')).body.comment_id);
  const hide = (token: string) =>
    ask('/comment/hide/', { token, method: 'PATCH', form: { comment_id: reply } });
  const remove = (token: string) =>
    ask('/comment/delete/', { token, form: { comment_id: parent } });

  expect((await hide(writer)).status).toBe(403);
  await hide(owner);
  // With the reply hidden, its writer is sent the parent alone, with no replies counted. The owner
  // still gets the reply as the second entry, marked as hidden.
  expect(await read(writer, post)).toMatchObject({ count: 1, 0: { reply_count: 0 } });
  expect((await read(owner, post))[1]).toMatchObject({ is_hidden: true, reply_id: Number(parent) });

  // Owning the post isn't enough to delete another's comment. When the writer deletes the parent
  // its hidden reply goes too, so the owner's count ends at 0, not 1.
  expect((await remove(owner)).status).toBe(403);
  await remove(writer);
  expect((await read(owner, post)).count).toBe(0);
});

test('a mention counts, and is suggested, only where its person allows it to the writer', async () => {
  const [token, followee] = [await tokenOf(), await tokenOf('minji@example.com')];
  // One comment with three mentions gives three flags, in the order of the text.
  const validity = async (writer: string) =>
    (await write(writer, 'most-liked', { body: '@zhou_ink @nobody @kaze99' })).body.mentions.map(
      ({ valid }: { valid: boolean }) => valid,
    );
  const suggested = async (text: string) =>
    (await ask(`/user-mention-recommendations/?text=${text}&page_size=50`, { token })).body.results;

  expect(await validity(followee)).toEqual([true, false, true]);
  await ask('/block/', { token, form: { username: 'kaze99' } });
  // kaze99 has just been blocked by this writer, so the mention that counted for the followee must
  // not count here.
  expect(await validity(token)).toEqual([false, false, false]);
  // zhou_ink, whom this writer can't mention, isn't suggested either. The encoded space after
  // yume_aoi ends the name, so nothing is suggested for it.
  expect(await suggested('zhou')).toEqual([]);
  expect(await suggested('yume')).toHaveLength(10);
  expect(await suggested('yume_aoi%20')).toEqual([]);
});
