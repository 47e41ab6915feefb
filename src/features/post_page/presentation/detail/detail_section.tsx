import type { ReactNode } from 'react';
import styles from './detail_section.module.css';

interface Props {
  readonly title: string;
  /** Stands at the end of the title's line. */
  readonly action?: ReactNode;
  readonly children: ReactNode;
}

/** A part of a post's detail, set off from the one before by a band. */
export function DetailSection({ title, action, children }: Props) {
  return (
    <div className={styles.section}>
      <div className={styles.head}>
        <h2 className={styles.title}>{title}</h2>
        {action}
      </div>
      {children}
    </div>
  );
}
