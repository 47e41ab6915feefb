import type { ReactNode } from 'react';
import { CloseButton } from '../buttons/close_button';
import { ScaleDown } from '../layout/scale_down';
import styles from './sheet_head.module.css';

interface Props {
  readonly title: string;
  /** Replaces the close button. */
  readonly action?: ReactNode;
}

export function SheetHead({ title, action }: Props) {
  return (
    <div className={styles.head}>
      <h2 className={styles.title}>
        <ScaleDown>{title}</ScaleDown>
      </h2>
      <div className={styles.action}>{action ?? <CloseButton />}</div>
    </div>
  );
}
