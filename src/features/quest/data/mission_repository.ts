import { type Result, resultOf } from '@/shared/domain/result';
import { jsonMap } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { Mission } from '../domain/mission';
import { readMission } from './mission_response';

class MissionRepository {
  constructor(private readonly client: AppHttpClient) {}

  getMissionsList(): Promise<Result<readonly Mission[]>> {
    return resultOf(async () => {
      const missions = await this.client.get('quest/missions/', { returnList: true });
      return missions.map((mission) => readMission(jsonMap(mission)));
    });
  }

  receiveReward(missionId: number): Promise<Result<void>> {
    return resultOf(async () => {
      const requestBody = { reward_received: 'true' };
      const path = `quest/mission_states/${missionId}/`;
      await this.client.patch(path, requestBody, { enableJsonEncode: false });
    });
  }
}

export const missionRepositoryProvider = provider(
  (ref) => new MissionRepository(ref.watch(appHttpClientProvider)),
  { name: 'missionRepositoryProvider' },
);
