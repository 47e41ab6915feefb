import { AsyncNotifier, AsyncValue, asyncNotifierProvider, asyncProvider } from '@/state';
import { requestInviteCode, requestInviteMissions } from '../data/invite_requests';
import type { InviteMission } from '../domain/invite_mission';

export const myInviteCodeProvider = asyncProvider(requestInviteCode, {
  name: 'myInviteCodeProvider',
});

/** The signed-in person's side of their invitations, the latest first. */
class InviteMissions extends AsyncNotifier<readonly InviteMission[]> {
  override build(): Promise<readonly InviteMission[]> {
    return requestInviteMissions(this.ref);
  }

  noteReceived(id: number): void {
    if (this.state.kind !== 'data') return;
    const receive = (mission: InviteMission) =>
      mission.id === id ? { ...mission, rewardReceived: true } : mission;
    this.state = AsyncValue.data(this.state.value.map(receive));
  }
}

export const inviteMissionsProvider = asyncNotifierProvider(() => new InviteMissions(), {
  name: 'inviteMissionsProvider',
});
