import type { BuildContext } from '@/router';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import type { Mission } from '../domain/mission';
import { rewardExpiry } from '../domain/reward_expiry';
import { claimReward } from '../state/missions';
import { logMissionEvent } from './log_mission_event';
import styles from './receive_reward.module.css';

/** Claims the reward of a quest. Returns whether it was paid, and shows an error if not. */
export async function receiveReward(
  context: BuildContext,
  ref: Ref,
  mission: Mission,
  missionId: number,
): Promise<boolean> {
  const receipt = await claimReward(ref, missionId);
  if (!receipt.ok) {
    const { alreadyReceivedOnOtherAccount, errorOccurred } = context.l10n;
    const isTaken = receipt.error.code === 'alreadyReceived';
    const title = isTaken ? alreadyReceivedOnOtherAccount : errorOccurred;
    if (isTaken && context.isCurrent) {
      showAppDialog(context, () => <AppOneChoiceDialog title={title} content="" buttonText="OK" />);
    } else {
      showToast(context, ref, title, { type: 'error' });
    }
    return false;
  }
  logMissionEvent(ref, 'questRewardReceive', mission);
  return true;
}

/**
 * Says that a reward was paid and when the diamonds expire; true once its button was pressed. Whoever
 * has gone on to another page gets a message there.
 */
export async function showReward(
  context: BuildContext,
  ref: Ref,
  title = context.l10n.receivedRewards,
): Promise<boolean> {
  if (!context.isCurrent) {
    showToast(context, ref, title);
    return false;
  }
  const { date, time } = rewardExpiry();
  const dialog = showAppDialog<true>(context, (dialog) => (
    <AppOneChoiceDialog
      title={title}
      content={<p className={styles.expiry}>{dialog.l10n.diamondExp(time, date)}</p>}
      buttonText="OK"
      onPressed={() => dialog.close(true)}
    />
  ));
  return (await dialog.closed) === true;
}
