/*
 * Shows the undo and redo buttons of the current editor. Each gets a handler only while the
 * history has a step in its direction, and a press puts the tools back in 'select' mode before
 * taking the step.
 */
import { ArrowUUpLeftIcon } from '@phosphor-icons/react/dist/csr/ArrowUUpLeft';
import { ArrowUUpRightIcon } from '@phosphor-icons/react/dist/csr/ArrowUUpRight';
import { useControlNames } from '@/shared/l10n/control_names';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { useProviderRef, useWatch } from '@/state/react';
import { canRedo, canUndo } from '../domain/edit_history';
import styles from './edit_page.module.css';
import { useEditor } from './use_editor';

export function HistoryButtons() {
  const names = useControlNames();
  const ref = useProviderRef();
  const { editImageUiStateProvider, editToolsProvider } = useEditor();
  const hasPast = useWatch(editImageUiStateProvider, canUndo);
  const hasFuture = useWatch(editImageUiStateProvider, canRedo);
  // `way` doubles as the name of the notifier's method, so step('undo') returns a handler that
  // calls undo(). Calling `step` while rendering therefore changes nothing yet.
  const step = (way: 'undo' | 'redo') => () => {
    ref.notifier(editToolsProvider).setMode('select');
    ref.notifier(editImageUiStateProvider)[way]();
  };
  return (
    <div className={styles.history}>
      <AppIconButton
        icon={<ArrowUUpLeftIcon weight="bold" />}
        label={names.undo}
        onPressed={hasPast ? step('undo') : undefined}
      />
      <AppIconButton
        icon={<ArrowUUpRightIcon weight="bold" />}
        label={names.redo}
        onPressed={hasFuture ? step('redo') : undefined}
      />
    </div>
  );
}
