import { type Result, resultOf, success } from '@/shared/domain/result';
import { jsonMap, textAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { orReadAgain } from '@/shared/network/or_read_again';
import type { Ref } from '@/state';
import type { InviteMission } from '../domain/invite_mission';
import { readInviteMission } from './invite_mission_response';

export async function requestInviteCode(ref: Ref): Promise<string> {
  return textAt(await ref.read(appHttpClientProvider).get('invite/code/'), 'invite_code');
}

export async function requestInviteMissions(ref: Ref): Promise<readonly InviteMission[]> {
  const client = ref.read(appHttpClientProvider);
  const missions = await client.get('invite/missions/', { returnList: true });
  return missions.map((mission) => readInviteMission(jsonMap(mission)));
}

export function requestInviteReward(ref: Ref, missionId: number): Promise<Result<void>> {
  const client = ref.read(appHttpClientProvider);
  const receipt = resultOf(async () => {
    await client.post(`invite/missions/${missionId}/receive/`, { requestBody: {} });
  });
  return orReadAgain(receipt, async () => {
    const missions = await resultOf(() => requestInviteMissions(ref));
    const isPaid = ({ id, rewardReceived }: InviteMission) => id === missionId && rewardReceived;
    return missions.ok && missions.value.some(isPaid) ? success(undefined) : undefined;
  });
}
