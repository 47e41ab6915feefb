import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { assets } from '@/gen/assets';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { Confetti } from '@/shared/presentation/layout/confetti';
import { appAsyncAction } from '@/shared/utils/app_async_action';
import { useProviderRef } from '@/state/react';
import { requestInviteReward } from '../data/invite_requests';
import type { InviteMission } from '../domain/invite_mission';
import styles from './invite_mission_clear_dialog.module.css';

/** Congratulates on the post that fulfilled an invitation, and pays its reward. */
export function showInviteMissionClearDialog(context: BuildContext, mission: InviteMission): void {
  showAppDialog(context, () => <InviteMissionClearDialog mission={mission} />, {
    barrierDismissible: false,
  });
}

function InviteMissionClearDialog({ mission }: { readonly mission: InviteMission }) {
  const dialog = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const receive = async () => {
    const receipt = requestInviteReward(ref, mission.id);
    if ((await receipt).ok) ref.invalidate(asyncDiamondProvider);
    await appAsyncAction(dialog, ref, receipt, {
      successMessage: l10n.receivedRewards,
      onSuccess: () => dialog.close(),
    });
  };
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
        onPressed={receive}
      />
      <Confetti />
    </>
  );
}
