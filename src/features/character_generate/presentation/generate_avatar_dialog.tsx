import { MagicWandIcon } from '@phosphor-icons/react/dist/csr/MagicWand';
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppDialog } from '@/shared/presentation/dialogs/app_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { s } from '@/shared/themes/scale';
import { useListen, useProviderRef } from '@/state/react';
import styles from './generate_avatar_dialog.module.css';
import { navigateToCharacterGenerateScreen } from './open_design';

/** Invites somebody who has no picture yet to design a character. */
export function showGenerateAvatarDialog(context: BuildContext): void {
  showAppDialog(context, () => <GenerateAvatarDialog />);
}

function GenerateAvatarDialog() {
  const dialog = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // It waits under the design screen, and has nothing left to say once that has led to a picture.
  useListen(myProfileNotifierProvider, ({ iconS3 }) => {
    if (iconS3.some(Boolean)) dialog.close();
  });
  return (
    <AppDialog
      className={styles.panel}
      radius={10}
      title={
        <span className={styles.title}>
          <span className={styles.badge}>
            <MagicWandIcon weight="bold" />
          </span>
          {l10n.generateAvatar}
        </span>
      }
    >
      <p className={styles.lead}>{l10n.subscribeUnlocked}</p>
      <ul>
        <li className={styles.feature}>{l10n.characterBasedGeneration}</li>
        <li className={styles.feature}>{l10n.enableUserIcon}</li>
      </ul>
      <AppElevatedButton
        text={l10n.generateTryAvatar}
        width={s(278)}
        height={s(48)}
        isGradient
        onPressed={() => navigateToCharacterGenerateScreen(dialog, ref)}
      />
      <button type="button" className={styles.later} onClick={() => dialog.close()}>
        {l10n.notTryNow}
      </button>
    </AppDialog>
  );
}
