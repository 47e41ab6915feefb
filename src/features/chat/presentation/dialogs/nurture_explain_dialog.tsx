/*
 * Shows a dialog with a picture, a description and a notice about teaching a character, and one
 * button that closes it. It opens from the help button of a chat room, and by itself on the first
 * visit while the onboarding flag is still set.
 */
import { PlantIcon } from '@phosphor-icons/react/dist/csr/Plant';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import { chatOnboardingImage } from '@/shared/themes/app_theme';
import { themeChoiceProvider } from '@/shared/themes/theme_choice';
import { useWatch } from '@/state/react';
import { ChatDialog } from './chat_dialog';
import styles from './chat_dialog.module.css';

/** Explains that a character learns from corrections of its replies. */
export function showNurtureExplainDialog(context: BuildContext): void {
  showAppDialog(context, () => <NurtureExplainDialog />);
}

function NurtureExplainDialog() {
  const l10n = useL10n();
  const dialog = useBuildContext();
  // The picture depends on the theme choice and the locale. The theme is watched, so a change
  // while the dialog is open swaps the picture. Its `alt` is empty because the text below carries
  // the explanation.
  const picture = chatOnboardingImage(useWatch(themeChoiceProvider), l10n.localeName);
  return (
    <ChatDialog
      icon={<PlantIcon weight="bold" />}
      title={<ScaleDown>{l10n.titleDialogCharacterNurture}</ScaleDown>}
      actions={
        <AppElevatedButton
          width="100%"
          text={l10n.completeDialogCharacterNurtureButton}
          onPressed={() => dialog.close()}
        />
      }
    >
      <img className={styles.picture} src={picture} alt="" />
      <p>{l10n.descriptionDialogCharacterNurture}</p>
      <p className={styles.notice}>{l10n.noticeDialogCharacterNurture}</p>
    </ChatDialog>
  );
}
