/*
 * Provides the invite code as a plain fetched value and the invite missions as a list that can
 * also be edited after it was fetched. A claimed reward is noted in the held list, without a new
 * request.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { FetchedNotifier } from '@/shared/model/fetched_notifier';
import { asyncNotifierProvider, asyncProvider } from '@/state';
import { requestInviteCode, requestInviteMissions } from '../data/invite_requests';
import type { InviteMission } from '../domain/invite_mission';

export const myInviteCodeProvider = asyncProvider(requestInviteCode, {
  name: 'myInviteCodeProvider',
});

/** The signed-in person's side of their invitations, the latest first. */
class InviteMissions extends FetchedNotifier<readonly InviteMission[]> {
  protected override fetch(): Promise<Result<readonly InviteMission[]>> {
    return resultOf(() => requestInviteMissions(this.ref));
  }

  /**
   * Replaces the matching mission with a copy and keeps the others as they are. An id that isn't
   * in the list changes no mission.
   */
  noteReceived(id: number): void {
    const receive = (mission: InviteMission) =>
      mission.id === id ? { ...mission, rewardReceived: true } : mission;
    this.change((missions) => missions.map(receive));
  }
}

export const inviteMissionsProvider = asyncNotifierProvider(() => new InviteMissions(), {
  name: 'inviteMissionsProvider',
});
