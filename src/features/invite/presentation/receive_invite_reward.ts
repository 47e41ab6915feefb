import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import type { BuildContext } from '@/router';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import type { Ref } from '@/state';
import { requestInviteReward } from '../data/invite_requests';

/** Claims the reward of an invitation and shows the outcome. */
export async function receiveInviteReward(
  context: BuildContext,
  ref: Ref,
  missionId: number,
  onSuccess: () => void,
): Promise<void> {
  const receipt = requestInviteReward(ref, missionId);
  if ((await receipt).ok) ref.invalidate(asyncDiamondProvider);
  const successMessage = context.l10n.receivedRewards;
  await appAsyncAction(context, ref, receipt, { successMessage, onSuccess });
}
