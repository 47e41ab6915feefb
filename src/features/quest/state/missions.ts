/*
 * Holds the list of quests and claims their rewards. `claimReward` sends the claim through
 * `makeOnce`, then brings the state in line with the outcome: a paid reward is marked in the
 * loaded list and the diamonds are read again, while a clear refusal discards the list. When the
 * outcome is unknown, the list is left as it is.
 */
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { FetchedNotifier } from '@/shared/model/fetched_notifier';
import { makeOnce, makesTrue, whenMade } from '@/shared/network/make_once';
import { isOutcomeUnknown } from '@/shared/network/or_read_again';
import { asyncNotifierProvider, type Ref } from '@/state';
import { missionRepositoryProvider } from '../data/mission_repository';
import type { Mission } from '../domain/mission';

/** The signed-in person's quests, in the service's order. */
class Missions extends FetchedNotifier<readonly Mission[]> {
  protected override fetch(): Promise<Result<readonly Mission[]>> {
    return this.ref.read(missionRepositoryProvider).getMissionsList();
  }

  /**
   * Replaces only the matching quest with a copy, so the others keep their identity. An id that
   * isn't in the list changes no quest.
   */
  noteReceived(missionId: number): void {
    const receive = (mission: Mission) =>
      mission.missionId === missionId ? { ...mission, rewardReceived: true } : mission;
    this.change((missions) => missions.map(receive));
  }
}

export const missionsProvider = asyncNotifierProvider(() => new Missions(), {
  name: 'missionsProvider',
});

export async function claimReward(ref: Ref, missionId: number): Promise<Result<void>> {
  const missions = ref.read(missionRepositoryProvider);
  // Asks the service and not the loaded list, which may be out of date. `valueOrThrow` keeps a
  // failed read from passing for "not paid".
  const isPaid = async () =>
    valueOrThrow(await missions.getMissionsList()).some(
      (mission) => mission.missionId === missionId && mission.rewardReceived,
    );
  const receipt = await makeOnce<void, boolean>(ref, {
    key: `quest ${missionId}`,
    // The key above holds the id, as in `quest 7`, so claims of different quests don't share one.
    send: () => missions.receiveReward(missionId),
    ...makesTrue(isPaid, success(undefined)),
  });
  whenMade(receipt, () => {
    ref.notifier(missionsProvider).noteReceived(missionId);
    ref.invalidate(asyncDiamondProvider);
  });
  // A refusal may mean that it was received on another device.
  if (!receipt.ok && !isOutcomeUnknown(receipt)) ref.invalidate(missionsProvider);
  return receipt;
}

/** True for a new account until it was shown the quests. */
export const shouldShowQuestTutorialProvider = appBoolPreferenceProvider('shouldShowQuestTutorial');
