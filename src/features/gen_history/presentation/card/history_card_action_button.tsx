import type { ReactNode } from 'react';
import { type Action, useBusyAction } from '@/shared/presentation/buttons/use_busy_action';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import styles from './history_card_action_button.module.css';

interface Props {
  readonly icon: ReactNode;
  readonly label: string;
  /** Without it the button is disabled. */
  readonly onPressed: Action | undefined;
  /** True if it confirms a change. */
  readonly holds?: boolean;
  /** How long it stays disabled after its action. */
  readonly waitSeconds?: number;
}

/** One of the small buttons beside a picture of the history. */
export function HistoryCardActionButton({ icon, label, onPressed, ...options }: Props) {
  const { isBusy, run } = useBusyAction(onPressed, options);
  return (
    <button
      type="button"
      className={styles.button}
      aria-label={label}
      aria-busy={isBusy}
      disabled={onPressed === undefined}
      onClick={run}
    >
      {isBusy ? <AppCircularProgressIndicator radius={6} strokeWidth={2} /> : icon}
    </button>
  );
}
