import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTwoChoiceDialog } from '../dialogs/app_two_choice_dialog';
import { showAppDialog } from '../dialogs/show_app_dialog';
import styles from './icon_buttons.module.css';

/** Clears a text field after a confirmation. */
export function AppTextClearButton({ onClear }: { readonly onClear: () => void }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ask = () =>
    showAppDialog(context, (dialog) => (
      <AppTwoChoiceDialog
        title={dialog.l10n.wantToReset}
        onConfirm={() => {
          onClear();
          dialog.close();
        }}
      />
    ));
  return (
    <button type="button" className={styles.ofField} aria-label={l10n.reset} onClick={ask}>
      <TrashIcon weight="bold" />
    </button>
  );
}
