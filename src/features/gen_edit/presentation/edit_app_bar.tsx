/*
 * Draws the editor's top bar, with buttons to close, reset and save. Closing and resetting first
 * go through a confirmation dialog, while saving starts with the press. Reset and save run through
 * callbacks from the parent; the bar itself reads the editor's state only to decide whether saving
 * is possible.
 */
import { XIcon } from '@phosphor-icons/react/dist/csr/X';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { AsyncTextButton } from '@/shared/presentation/buttons/async_text_button';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { useWatch } from '@/state/react';
import { canSave } from '../domain/edit_history';
import styles from './edit_page.module.css';
import { useEditor } from './use_editor';

interface Props {
  readonly onReset: () => void;
  readonly onSave: () => Promise<void>;
}

export function EditAppBar({ onReset, onSave }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const { editImageUiStateProvider } = useEditor();
  // While this is false, the save button gets no handler at all.
  const isSavable = useWatch(editImageUiStateProvider, canSave);
  return (
    <AppBar
      className={styles.bar}
      title={l10n.edit}
      leading={
        <AppIconButton
          icon={<XIcon weight="bold" />}
          label={l10n.close}
          onPressed={() => ask(context, 'exitEdit', () => context.close())}
        />
      }
      actions={
        <div className={styles.actions}>
          <AsyncTextButton
            child={<span className={styles.reset}>{l10n.reset}</span>}
            onPressed={() => ask(context, 'wantToReset', onReset)}
          />
          <AsyncTextButton child={l10n.save} onPressed={isSavable ? onSave : undefined} holds />
        </div>
      }
    />
  );
}

/**
 * `question` is also the key of the dialog's title in its translations, so a new question needs a
 * text under the same name. `then` runs only on confirmation.
 */
function ask(context: BuildContext, question: 'exitEdit' | 'wantToReset', then: () => void): void {
  showAppDialog(context, (dialog) => (
    <AppTwoChoiceDialog
      title={dialog.l10n[question]}
      onConfirm={() => {
        // The dialog is closed first because `then` may close the page itself, as it does for
        // 'exitEdit'.
        dialog.close();
        then();
      }}
    />
  ));
}
