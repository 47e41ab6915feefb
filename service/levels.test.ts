/*
 * Checks through HTTP calls how level rewards are granted, and how one like changes the counts of
 * both its giver and its receiver.
 */
import { expect, test } from 'vitest';
import { ask, signIn, withService } from './testing';

withService();

test("a level's reward is paid once, in order, and when the level is reached", async () => {
  const { access: token } = await signIn();
  const level = async () => (await ask('/level/check/', { token })).body;
  const grant = async (level: number) =>
    (await ask('/reward/grant/', { token, form: { level: String(level) } })).status;
  expect(await level()).toMatchObject({ level: 12.58, old_level: 9 });

  const statuses = [];
  for (const asked of [9, 11, 10, 10, 11, 12, 13, 1000]) statuses.push(await grant(asked));
  // Rewards up to 9 are paid, and level 12.58 opens those up to 12. So 9 is refused as paid, the
  // first 11 because 10 is still due, the second 10 as a repeat, and 13 as not reached.
  expect(statuses).toEqual([400, 400, 200, 400, 200, 200, 400, 404]);
  expect(await level()).toMatchObject({ old_level: 12 });
});

test('a like counts for who gave it and for who got it', async () => {
  const [member, newcomer] = [await signIn(), await signIn('new@example.com')];
  const deeds = async (token: string) => (await ask('/level/info/', { token })).body;
  const before = await deeds(member.access);
  await ask('/favorite/', { token: newcomer.access, form: { picture_id: 'hana-guitar' } });
  // Spreading `before` also shows that no other count has moved.
  expect(await deeds(member.access)).toEqual({
    ...before,
    favorite_received_count: before.favorite_received_count + 1,
  });
  expect(await deeds(newcomer.access)).toMatchObject({
    favorite_given_count: 1,
    generate_count: 0,
  });
});
