import { XIcon } from '@phosphor-icons/react/dist/csr/X';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { AsyncTextButton } from '@/shared/presentation/buttons/async_text_button';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { useProviderRef, useWatch } from '@/state/react';
import { hasPicture } from '../domain/edit_history';
import { editImageUiStateProvider } from '../state/edit_image_ui_state';
import styles from './edit_page.module.css';
import { saveEdit } from './save_edit';

interface Props {
  readonly picture: GeneratedImage;
  readonly onReset: () => void;
}

export function EditAppBar({ picture, onReset }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const canSave = useWatch(editImageUiStateProvider, hasPicture);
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
          <AsyncTextButton
            child={l10n.save}
            onPressed={canSave ? () => saveEdit(context, ref, picture) : undefined}
          />
        </div>
      }
    />
  );
}

function ask(context: BuildContext, question: 'exitEdit' | 'wantToReset', then: () => void): void {
  showAppDialog(context, (dialog) => (
    <AppTwoChoiceDialog
      title={dialog.l10n[question]}
      onConfirm={() => {
        dialog.close();
        then();
      }}
    />
  ));
}
