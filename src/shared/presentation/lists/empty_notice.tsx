import type { ReactNode } from 'react';
import styles from './empty_notice.module.css';

interface Props {
  readonly icon: ReactNode;
  readonly text: string;
}

/** Stands where a list has nothing to show, and says why. */
export function EmptyNotice({ icon, text }: Props) {
  return (
    <div className={styles.notice}>
      <span className={styles.icon} aria-hidden="true">
        {icon}
      </span>
      <p className={styles.text}>{text}</p>
    </div>
  );
}
