/*
 * Runs the claim of a reward against a test client in its two failing cases. They differ in what
 * happens to the loaded quests: with an unknown outcome the list stays, after a refusal it is
 * fetched anew.
 */
import { expect, onTestFinished, test } from 'vitest';
import { startTestClient } from '@/testing/test_client';
import { missionRepositoryProvider } from '../data/mission_repository';
import { isReceivable } from '../domain/mission';
import { claimReward, missionsProvider } from './missions';

test('a claim without a connection leaves the quests, and a refused one reads them again', async () => {
  const client = await startTestClient();
  onTestFinished(() => client.close());
  const { ref } = client;
  await client.signIn('member@example.com');
  ref.listen(missionsProvider, () => {});
  const quests = await ref.future(missionsProvider);
  const { missionId = 0 } = quests.find(isReceivable)!;

  client.answer('*', 0, '', 99);
  expect((await claimReward(ref, missionId)).ok).toBe(false);
  // `toBe` compares identity, so even an equal list that was fetched again would fail here.
  await expect(ref.future(missionsProvider)).resolves.toBe(quests);
  client.service.interventions.clear();

  // On another device.
  await ref.read(missionRepositoryProvider).receiveReward(missionId);
  // The reward is already received by now, so this claim is answered with a refusal.
  expect((await claimReward(ref, missionId)).ok).toBe(false);
  const read = await ref.future(missionsProvider);
  expect(read.find((quest) => quest.missionId === missionId)?.rewardReceived).toBe(true);
});
