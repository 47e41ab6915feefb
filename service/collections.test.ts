/*
 * Checks what each role may change in a collection, what an invite link gives, and how posts enter
 * and leave. The requests are kept in one table, whose entries are spread into the sender that
 * askingAs makes for an account.
 */
import { expect, test } from 'vitest';
import { ask, signIn, withService } from './testing';

withService();

async function askingAs(email: string) {
  const { access: token } = await signIn(email);
  // The token is spread last, so a request can't replace the account that was signed in.
  return (path: string, sent: Parameters<typeof ask>[1] = {}) =>
    ask(`/collection/${path}`, { ...sent, token });
}

const collection_id = 'quiet-skies';
const users = `users/${collection_id}/`;
const posts = { picture_ids: ['most-liked'] };
/**
 * The first test sends these in this order, and each works on what the earlier ones left. expel
 * comes after the two changes to the role of kaze99, and delete is last, as it takes the
 * collection away.
 */
const changes = {
  edit: [`${collection_id}/`, { method: 'PATCH', form: { name: '', caption: '' } }],
  add: [`pictures/${collection_id}/`, { json: posts }],
  remove: [`pictures/${collection_id}/`, { method: 'DELETE', json: posts }],
  invite: ['invite/user/', { json: { collection_id, username: 'newcomer' } }],
  link: ['invite_link/generate/', { json: { collection_id } }],
  promote: [users, { method: 'PATCH', json: { username: 'kaze99', status: 1 } }],
  crown: [users, { method: 'PATCH', json: { username: 'kaze99', status: 0 } }],
  expel: [users, { method: 'DELETE', form: { username: 'kaze99' } }],
  demoteOwner: [users, { method: 'PATCH', json: { username: 'hana_draws', status: 2 } }],
  expelOwner: [users, { method: 'DELETE', form: { username: 'hana_draws' } }],
  accept: ['participate/push/', { json: { collection_id } }],
  delete: [`${collection_id}/`, { method: 'DELETE' }],
} as const;
/**
 * Leaves out crown, demoteOwner and expelOwner, which are refused even to the owner, and accept,
 * which is for somebody invited.
 */
const managing = 'edit add remove invite link promote expel delete';

test.each([
  ['the owner', 'member', managing],
  ['a co-owner', 'sora', managing],
  ['a curator', 'mika', 'add remove'],
  ['somebody invited', 'budi', 'accept'],
  ['somebody who declined', 'yume_aoi', ''],
  ['a visitor', 'staff', ''],
])('what %s may change', async (_, who, allowed) => {
  const send = await askingAs(`${who}@example.com`);
  const done: string[] = [];
  for (const [name, [path, sent]] of Object.entries(changes)) {
    // The names are gathered in the order of the table, so the expected texts must keep that order
    // too.
    if ((await send(path, sent)).status < 300) done.push(name);
  }
  expect(done.join(' ')).toBe(allowed);
});

test('a link makes a curator, lowers no role, and ends with its collection', async () => {
  const owner = await askingAs('member@example.com');
  const { body: link } = await owner(...changes.link);
  const roleAfterJoining = async (who: string) => {
    const send = await askingAs(`${who}@example.com`);
    await send('participate/link/', { json: link });
    return (await send(`${collection_id}/detail/`)).body.status;
  };
  const roles = await Promise.all(['member', 'sora', 'yume_aoi', 'new'].map(roleAfterJoining));
  // 0 is the owner, 1 a co-owner and 2 a curator. The first two keep their roles although they
  // used the link; yume_aoi, who had declined, and the new account become curators.
  expect(roles).toEqual([0, 1, 2, 2]);

  const check = () => owner(`invite_link/valid?id=${link.collection_invite_link_id}`);
  // The link has to be valid before the deletion, or the 404 after it would prove nothing.
  expect((await check()).body).toEqual({ collection_id });
  await owner(...changes.delete);
  expect((await check()).status).toBe(404);
});

test('a post is in a collection once, and leaves it when it is deleted', async () => {
  const owner = await askingAs('member@example.com');
  const json = { picture_ids: ['budi-senja-1'] };
  await owner('pictures/someday/', { json });
  // The same post is added again, which must leave the count at 1.
  await owner('pictures/someday/', { json });
  const count = async () => (await owner('someday/detail/')).body.picture_count;
  expect(await count()).toBe(1);

  const { access: token } = await signIn('budi@example.com');
  await ask('/picture/delete/', { token, form: { picture_id: 'budi-senja-1' } });
  expect(await count()).toBe(0);
});
