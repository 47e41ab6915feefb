import type { BuildContext } from '@/router';
import { AppDialog } from '@/shared/presentation/dialogs/app_dialog';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { DialogCancelButton } from '@/shared/presentation/dialogs/dialog_buttons';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { formatBonusUpdateTime, formatDate } from '@/shared/utils/dates';
import styles from './limit_dialogs.module.css';

/** Today's designs are used up: says when new ones are available. */
export function showAvatarVisualChangeLimitReachDialog(context: BuildContext): void {
  showAppDialog(context, ({ l10n }) => (
    <AppOneChoiceDialog
      title={l10n.characterLimit}
      content={l10n.characterVisualChangeResetAt(formatBonusUpdateTime())}
      buttonText="OK"
    />
  ));
}

/** The same for a design that is already finished: "OK" also closes its screen. */
export function showAvatarGenerationLimitDialog(context: BuildContext): void {
  showAppDialog(context, (dialog) => (
    <AppOneChoiceDialog
      title={dialog.l10n.characterLimit}
      content={null}
      buttonText="OK"
      onPressed={() => {
        dialog.close();
        context.close();
      }}
    />
  ));
}

/** A guest's designs are used up until this time. */
export function showGenerateAvatarLimitDialog(context: BuildContext, until: Date): void {
  showAppDialog(context, ({ l10n }) => (
    <AppOneChoiceDialog
      title={l10n.generationLimitReached}
      content={
        <p className={styles.until}>{l10n.nextGenerationAvailable(formatDate(until, 'HH:mm'))}</p>
      }
      buttonText="OK"
    />
  ));
}

/** There is no room for another character. */
export function showCharacterRegisterLimitReachedDialog(context: BuildContext): void {
  showAppDialog(context, ({ l10n }) => (
    <AppDialog
      className={styles.panel}
      title={<span className={styles.title}>{l10n.characterRegisterLimitReached}</span>}
    >
      <DialogCancelButton
        foregroundColor="var(--text-high-emphasis-on-gray)"
        borderColor="var(--border-accent-gray)"
      />
    </AppDialog>
  ));
}
