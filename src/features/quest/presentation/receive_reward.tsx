import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import type { BuildContext, ModalHandle } from '@/router';
import type { Result } from '@/shared/domain/result';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import type { Mission } from '../domain/mission';
import { rewardExpiry } from '../domain/reward_expiry';
import { logMissionEvent } from './log_mission_event';
import styles from './receive_reward.module.css';

/** Claims a reward. Returns whether it was paid, and shows an error if not. */
export async function receiveReward(
  context: BuildContext,
  ref: Ref,
  mission: Mission,
  request: () => Promise<Result<void>>,
): Promise<boolean> {
  const receipt = await request();
  if (!receipt.ok) {
    const isTaken = receipt.error.code === 'alreadyReceived';
    if (isTaken && context.mounted) showSameDeviceRewardDialog(context);
    if (!isTaken) showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
    return false;
  }
  ref.invalidate(asyncDiamondProvider);
  logMissionEvent(ref, 'questRewardReceive', mission);
  return true;
}

/** Shows when the diamonds expire. Its button closes it with true. */
export function showRewardDialog(
  context: BuildContext,
  title = context.l10n.receivedRewards,
): ModalHandle<true> {
  const { date, time } = rewardExpiry();
  return showAppDialog(context, (dialog) => (
    <AppOneChoiceDialog
      title={title}
      content={<p className={styles.expiry}>{dialog.l10n.diamondExp(time, date)}</p>}
      buttonText="OK"
      onPressed={() => dialog.close(true)}
    />
  ));
}

function showSameDeviceRewardDialog(context: BuildContext): void {
  const title = context.l10n.alreadyReceivedOnOtherAccount;
  showAppDialog(context, () => <AppOneChoiceDialog title={title} content="" buttonText="OK" />);
}
