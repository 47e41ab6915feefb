import type { ReactNode } from 'react';
import { type Action, useBusyAction } from '../buttons/use_busy_action';
import { ScaleDown } from '../layout/scale_down';
import styles from './bottom_sheet_button.module.css';

interface Props {
  readonly icon: ReactNode;
  readonly label: string;
  readonly onPressed: Action;
}

/** One of several ways to share something: a circle with its name below. */
export function BottomSheetButton({ icon, label, onPressed }: Props) {
  const { isBusy, run } = useBusyAction(onPressed);
  return (
    <button type="button" className={styles.button} aria-disabled={isBusy} onClick={run}>
      <span className={styles.circle}>{icon}</span>
      <ScaleDown>{label}</ScaleDown>
    </button>
  );
}
