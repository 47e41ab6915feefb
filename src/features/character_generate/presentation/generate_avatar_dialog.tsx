import { useEffect, useState } from 'react';
import { charactersProvider } from '@/features/character/state/characters';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppDialog } from '@/shared/presentation/dialogs/app_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { useWatch } from '@/state/react';
import { DesignInvitation, DesignInvitationTitle } from './design_invitation';
import styles from './generate_avatar_dialog.module.css';

/** Invites somebody without a profile picture to design a character. */
export function showGenerateAvatarDialog(context: BuildContext): void {
  showAppDialog(context, () => <GenerateAvatarDialog />);
}

function GenerateAvatarDialog() {
  const dialog = useBuildContext();
  const l10n = useL10n();
  const count = useWatch(charactersProvider, ({ characters }) => characters.length);
  const [countBefore] = useState(count);
  const isMade = count > countBefore;
  // The dialog stays open below the design screen, which may be left without a character.
  useEffect(() => {
    if (isMade) dialog.close();
  }, [dialog, isMade]);
  return (
    <AppDialog className={styles.panel} radius={10} title={<DesignInvitationTitle />}>
      <DesignInvitation features={[l10n.characterBasedGeneration, l10n.enableUserIcon]} />
      <button type="button" className={styles.later} onClick={() => dialog.close()}>
        {l10n.notTryNow}
      </button>
    </AppDialog>
  );
}
