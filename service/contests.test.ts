/*
 * Checks the rankings, bonus votes and emblems of the first seeded contest, moving the service's
 * clock to get from one phase to the next.
 */
import { expect, test } from 'vitest';
import { contests, voteItems } from './seed/contests';
import { ask, signIn, withService } from './testing';

withService();

const running = contests[0]!.id;
/**
 * In seconds, the unit of advanceSeconds.
 */
const HOUR = 3600;

/**
 * Signs in for each call, so no token has to outlast the jumps of the clock.
 */
async function get(path: string) {
  return (await ask(path, { token: (await signIn()).access })).body;
}

const leader = async (order: string) =>
  (await get(`/contest/entries/entry_point/?contest=${running}&sort-order=${order}`)).results[0];

test('the last six hours forget older votes, which the total keeps', async () => {
  const best = await leader('total');
  // After this jump the older votes lie outside the six hours. A single new vote then leads that
  // ranking, while the leader of the total keeps its points.
  await ask('/_control/time', { json: { advanceSeconds: 6 * HOUR } });
  const json = { picture_id: 'halloween-3', vote_item_id: voteItems[0]!.id };
  await ask('/contest/user-vote-items/vote/', { json, token: (await signIn()).access });
  expect(await leader('6h')).toMatchObject({ picture_id: 'halloween-3', order: 1 });
  expect(await leader('total')).toMatchObject({ picture_id: best.picture_id, point: best.point });
});

test('candy comes as long as voting lasts, and the end makes emblems of the ranks', async () => {
  // On day 23 voting still lasts and the bonus has every vote item. Three days later it is over,
  // and the account's emblems rise from one to two.
  await ask('/_control/time', { json: { advanceSeconds: 23 * 24 * HOUR } });
  const json = { email: 'member@example.com' };
  const bonus = await ask('/ticket/dist/', { json, token: (await signIn()).access });
  expect(bonus.body.vote_items).toHaveLength(voteItems.length);
  expect((await get('/profile/me/')).emblems).toHaveLength(1);

  await ask('/_control/time', { json: { advanceSeconds: 3 * 24 * HOUR } });
  expect((await get('/profile/me/')).emblems).toHaveLength(2);
  const { picture_id, emblem_data, point } = await leader('total');
  const path = `/level/emblems/${emblem_data[0].emblem_id}/emblem_detail/`;
  expect(await get(`${path}?picture_id=${picture_id}`)).toMatchObject({ rank: 1, point });
  // Only the body is compared, as get drops the status.
  expect(await get(`${path}?picture_id=hana-harbour`)).toEqual({ detail: 'Not found.' });
});
