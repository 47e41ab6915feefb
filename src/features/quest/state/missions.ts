import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import type { Result } from '@/shared/domain/result';
import { FetchedNotifier } from '@/shared/model/fetched_notifier';
import { requestsInFlightProvider } from '@/shared/network/requests_in_flight';
import { asyncNotifierProvider, type Ref } from '@/state';
import { missionRepositoryProvider } from '../data/mission_repository';
import type { Mission } from '../domain/mission';

/** The signed-in person's quests, in the service's order. */
class Missions extends FetchedNotifier<readonly Mission[]> {
  protected override fetch(): Promise<Result<readonly Mission[]>> {
    return this.ref.read(missionRepositoryProvider).getMissionsList();
  }

  noteReceived(missionId: number): void {
    const receive = (mission: Mission) =>
      mission.missionId === missionId ? { ...mission, rewardReceived: true } : mission;
    this.change((missions) => missions.map(receive));
  }
}

export const missionsProvider = asyncNotifierProvider(() => new Missions(), {
  name: 'missionsProvider',
});

/** Claims a reward. Returns undefined if it is already being claimed, maybe on another screen. */
export async function claimReward(ref: Ref, missionId: number): Promise<Result<void> | undefined> {
  const receipt = await ref
    .read(requestsInFlightProvider)
    .sendOrDrop(`quest ${missionId}`, () =>
      ref.read(missionRepositoryProvider).receiveReward(missionId),
    );
  if (receipt?.ok) ref.notifier(missionsProvider).noteReceived(missionId);
  return receipt;
}

/** True for a new account until it was shown the quests. */
export const shouldShowQuestTutorialProvider = appBoolPreferenceProvider('shouldShowQuestTutorial');
