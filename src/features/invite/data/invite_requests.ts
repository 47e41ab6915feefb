/*
 * Sends the requests about invitations: the user's code, the list of missions and the claim of a
 * reward. The claim uses the list as its check, because a mission there tells whether its reward
 * was received.
 */
import { type Result, resultOf, success } from '@/shared/domain/result';
import { jsonMap, textAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { makeOnce, makesTrue } from '@/shared/network/make_once';
import type { Ref } from '@/state';
import type { InviteMission } from '../domain/invite_mission';
import { readInviteMission } from './invite_mission_response';

export async function requestInviteCode(ref: Ref): Promise<string> {
  return textAt(await ref.read(appHttpClientProvider).get('invite/code/'), 'invite_code');
}

export async function requestInviteMissions(ref: Ref): Promise<readonly InviteMission[]> {
  const client = ref.read(appHttpClientProvider);
  const missions = await client.get('invite/missions/', { returnList: true });
  // Nothing is caught here, so one unreadable mission fails the whole list.
  return missions.map((mission) => readInviteMission(jsonMap(mission)));
}

export function requestInviteReward(ref: Ref, missionId: number): Promise<Result<void>> {
  const client = ref.read(appHttpClientProvider);
  const receive = () =>
    resultOf(async () => {
      await client.post(`invite/missions/${missionId}/receive/`, { requestBody: {} });
    });
  // Reads the missions again; a mission that is no longer listed counts as not paid.
  const isPaid = async () =>
    (await requestInviteMissions(ref)).some(
      ({ id, rewardReceived }) => id === missionId && rewardReceived,
    );
  // The key contains the mission's id, so claims from the dialog and from the list share it, while
  // different missions stay apart.
  return makeOnce<void, boolean>(ref, {
    key: `invitation ${missionId}`,
    send: receive,
    ...makesTrue(isPaid, success(undefined)),
  });
}
