/*
 * Puts the design invitation into a dialog, which closes when a character has been made or the
 * user declines for now.
 */
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppDialog } from '@/shared/presentation/dialogs/app_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { DesignInvitation, DesignInvitationTitle } from './design_invitation';
import styles from './generate_avatar_dialog.module.css';

/** Invites somebody without a profile picture to design a character. */
export function showGenerateAvatarDialog(context: BuildContext): void {
  showAppDialog(context, () => <GenerateAvatarDialog />);
}

function GenerateAvatarDialog() {
  // Taken inside the dialog's own component, so `close` refers to the dialog and not to the page
  // that opened it.
  const dialog = useBuildContext();
  const l10n = useL10n();
  // If the user comes back from the design screen without a character, `onMade` isn't called and
  // the dialog is still there to try again or decline.
  return (
    <AppDialog className={styles.panel} radius={10} title={<DesignInvitationTitle />}>
      <DesignInvitation
        features={[l10n.characterBasedGeneration, l10n.enableUserIcon]}
        onMade={() => dialog.close()}
      />
      <button type="button" className={styles.later} onClick={() => dialog.close()}>
        {l10n.notTryNow}
      </button>
    </AppDialog>
  );
}
