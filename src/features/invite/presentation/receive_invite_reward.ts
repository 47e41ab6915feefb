/*
 * Sends the claim, brings the providers up to date and then shows the outcome. The order matters:
 * the list and the balance are dealt with before the message and `onSuccess`, which may close the
 * calling dialog.
 */
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import type { BuildContext } from '@/router';
import { whenMade } from '@/shared/network/make_once';
import { isOutcomeUnknown } from '@/shared/network/or_read_again';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import type { Ref } from '@/state';
import { requestInviteReward } from '../data/invite_requests';
import { inviteMissionsProvider } from '../state/invite_state';

/** Claims the reward of an invitation and shows the outcome. */
export async function receiveInviteReward(
  context: BuildContext,
  ref: Ref,
  missionId: number,
  onSuccess?: () => void,
): Promise<void> {
  const receipt = await requestInviteReward(ref, missionId);
  // The mission is marked as received directly, whereas the balance is read again, since the claim
  // returns no new amount.
  whenMade(receipt, () => {
    ref.notifier(inviteMissionsProvider).noteReceived(missionId);
    ref.invalidate(asyncDiamondProvider);
  });
  // A refusal may mean that it was received on another device.
  if (!receipt.ok && !isOutcomeUnknown(receipt)) ref.invalidate(inviteMissionsProvider);
  const successMessage = context.l10n.receivedRewards;
  await appAsyncAction(context, ref, receipt, { successMessage, onSuccess });
}
