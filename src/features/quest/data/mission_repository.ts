/*
 * Fetches the quests and claims their rewards over HTTP. Both methods do their work inside
 * `resultOf` and hand the caller a `Result`; a claim also passes through `withRefusalCode`, which
 * gets the known refusal texts.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { jsonMap } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { withRefusalCode } from '@/shared/network/refusal';
import { provider } from '@/state';
import type { Mission } from '../domain/mission';
import { readMission } from './mission_response';

/**
 * Pairs a code with the sentence the service sends, so a change of wording there has to be
 * followed here.
 */
const rewardRefusals = [
  ['alreadyReceived', 'You have already received this reward on the same device.'],
] as const;

class MissionRepository {
  constructor(private readonly client: AppHttpClient) {}

  getMissionsList(): Promise<Result<readonly Mission[]>> {
    return resultOf(async () => {
      // `readMission` throws on a malformed quest, so a single one fails the whole list instead of
      // being left out.
      const missions = await this.client.get('quest/missions/', { returnList: true });
      return missions.map((mission) => readMission(jsonMap(mission)));
    });
  }

  receiveReward(missionId: number): Promise<Result<void>> {
    const receipt = resultOf(async () => {
      const requestBody = { reward_received: 'true' };
      const path = `quest/mission_states/${missionId}/`;
      await this.client.patch(path, requestBody, { enableJsonEncode: false });
    });
    return withRefusalCode(receipt, rewardRefusals);
  }
}

export const missionRepositoryProvider = provider(
  (ref) => new MissionRepository(ref.watch(appHttpClientProvider)),
  { name: 'missionRepositoryProvider' },
);
