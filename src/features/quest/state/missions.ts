import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { type Result, valueOrThrow } from '@/shared/domain/result';
import { AsyncNotifier, AsyncValue, asyncNotifierProvider } from '@/state';
import { missionRepositoryProvider } from '../data/mission_repository';
import type { Mission } from '../domain/mission';

/** The signed-in person's quests, in the service's order. */
class Missions extends AsyncNotifier<readonly Mission[]> {
  override async build(): Promise<readonly Mission[]> {
    return valueOrThrow(await this.ref.read(missionRepositoryProvider).getMissionsList());
  }

  async receiveReward(missionId: number): Promise<Result<void>> {
    const receipt = await this.ref.read(missionRepositoryProvider).receiveReward(missionId);
    if (receipt.ok && this.state.kind === 'data') {
      const receive = (mission: Mission) =>
        mission.missionId === missionId ? { ...mission, rewardReceived: true } : mission;
      this.state = AsyncValue.data(this.state.value.map(receive));
    }
    return receipt;
  }
}

export const missionsProvider = asyncNotifierProvider(() => new Missions(), {
  name: 'missionsProvider',
});

/** True for a new account until it was shown the quests. */
export const shouldShowQuestTutorialProvider = appBoolPreferenceProvider('shouldShowQuestTutorial');
