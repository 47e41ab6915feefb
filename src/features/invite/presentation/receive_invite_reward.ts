import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import type { BuildContext } from '@/router';
import { requestsInFlightProvider } from '@/shared/network/requests_in_flight';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import type { Ref } from '@/state';
import { requestInviteReward } from '../data/invite_requests';
import { inviteMissionsProvider } from '../state/invite_state';

/** Claims the reward of an invitation and shows the outcome, unless that is under way. */
export async function receiveInviteReward(
  context: BuildContext,
  ref: Ref,
  missionId: number,
  onSuccess?: () => void,
): Promise<void> {
  const receipt = ref
    .read(requestsInFlightProvider)
    .sendOrDrop(`invitation ${missionId}`, () => requestInviteReward(ref, missionId));
  if (receipt === undefined) return;
  if ((await receipt).ok) {
    ref.notifier(inviteMissionsProvider).noteReceived(missionId);
    ref.invalidate(asyncDiamondProvider);
  }
  const successMessage = context.l10n.receivedRewards;
  await appAsyncAction(context, ref, receipt, { successMessage, onSuccess });
}
