import type { ReactNode } from 'react';
import { AppCircularProgressIndicator } from '../layout/app_circular_progress_indicator';
import styles from './async_text_button.module.css';
import { type Action, useBusyAction } from './use_busy_action';

interface Props {
  readonly child: ReactNode;
  /** Without it the button is disabled. */
  readonly onPressed: Action | undefined;
  /** True if it confirms or submits a change. */
  readonly holds?: boolean;
}

export function AsyncTextButton({ child, onPressed, holds = false }: Props) {
  const { isBusy, run } = useBusyAction(onPressed, { holds });
  return (
    <button
      type="button"
      className={styles.button}
      disabled={onPressed === undefined}
      aria-disabled={isBusy}
      aria-busy={isBusy}
      onClick={run}
    >
      <span className={styles.content}>{child}</span>
      {isBusy && (
        <span className={styles.busy}>
          <AppCircularProgressIndicator radius={12} strokeWidth={4} />
        </span>
      )}
    </button>
  );
}
