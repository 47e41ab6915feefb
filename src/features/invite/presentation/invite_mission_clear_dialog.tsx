/*
 * Shows the dialog for a completed invitation, with its diamonds and confetti. Its one button
 * claims the reward through the same function as the list of invitations. Closing is passed along
 * as the success callback rather than done on the tap, so that a failed claim can be tried again
 * from the open dialog.
 */
import { assets } from '@/gen/assets';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { Confetti } from '@/shared/presentation/layout/confetti';
import { useProviderRef } from '@/state/react';
import type { InviteMission } from '../domain/invite_mission';
import styles from './invite_mission_clear_dialog.module.css';
import { receiveInviteReward } from './receive_invite_reward';

/** Congratulates on the post that completed an invitation, and claims its reward. */
export function showInviteMissionClearDialog(context: BuildContext, mission: InviteMission): void {
  // A tap beside the dialog doesn't close it, so the reward isn't dismissed by accident.
  showAppDialog(context, () => <InviteMissionClearDialog mission={mission} />, {
    barrierDismissible: false,
  });
}

function InviteMissionClearDialog({ mission }: { readonly mission: InviteMission }) {
  // This is the dialog's own context: it is the one to close, and the outcome of the claim is
  // shown through it.
  const dialog = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  return (
    <>
      <AppOneChoiceDialog
        title={l10n.inviteMissionClearDialogTitle}
        content={
          <div className={styles.reward}>
            {l10n.inviteReward}
            <p className={styles.diamonds}>
              <img src={assets.items.diamondBlue} alt={l10n.blueDiamond} />× {mission.diamonds}
            </p>
          </div>
        }
        buttonText={l10n.receiveReward}
        isGradient
        onPressed={() => receiveInviteReward(dialog, ref, mission.id, () => dialog.close())}
      />
      <Confetti />
    </>
  );
}
