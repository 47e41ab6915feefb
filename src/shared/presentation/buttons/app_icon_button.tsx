import type { ReactNode } from 'react';
import styles from './icon_buttons.module.css';
import { type Action, useBusyAction } from './use_busy_action';

interface Props {
  readonly icon: ReactNode;
  /** What a screen reader calls it. */
  readonly label: string;
  /** Without it the button is disabled. */
  readonly onPressed?: Action | undefined;
}

export function AppIconButton({ icon, label, onPressed }: Props) {
  const { isBusy, run } = useBusyAction(onPressed);
  return (
    <button
      type="button"
      className={styles.plain}
      disabled={onPressed === undefined}
      aria-disabled={isBusy}
      aria-label={label}
      onClick={run}
    >
      {icon}
    </button>
  );
}
