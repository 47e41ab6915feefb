import { HandIcon } from '@phosphor-icons/react/dist/csr/Hand';
import type { ReactNode } from 'react';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { s } from '@/shared/themes/scale';
import { AppElevatedButton } from '../buttons/app_elevated_button';
import type { Action } from '../buttons/use_busy_action';
import { ScaleDown } from '../layout/scale_down';
import styles from './app_delete_dialog.module.css';
import { AppDialog } from './app_dialog';

export interface AppDeleteDialogProps {
  readonly title: string;
  readonly content: ReactNode;
  readonly deleteText: string;
  /** Must close the dialog itself: `dialog.close()`. */
  readonly onDelete: Action;
  readonly cancelText?: string;
}

/** A red confirmation of something that can't be undone. */
export function AppDeleteDialog({
  title,
  content,
  deleteText,
  onDelete,
  cancelText,
}: AppDeleteDialogProps) {
  const l10n = useL10n();
  const dialog = useBuildContext();
  return (
    <AppDialog
      insetPadding={`0 ${s(24)}`}
      radius={s(16)}
      className={styles.panel}
      title={
        <span className={styles.title}>
          <span className={styles.icon}>
            <HandIcon weight="fill" />
          </span>
          <ScaleDown>{title}</ScaleDown>
        </span>
      }
    >
      <div className={styles.body}>{content}</div>
      <div className={styles.actions}>
        <AppElevatedButton width="100%" color="var(--red)" text={deleteText} onPressed={onDelete} />
        <button type="button" className={styles.cancel} data-way-out onClick={() => dialog.close()}>
          {cancelText ?? l10n.buttonCancelDelete}
        </button>
      </div>
    </AppDialog>
  );
}
