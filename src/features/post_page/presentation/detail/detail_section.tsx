import type { ReactNode } from 'react';
import styles from './detail_section.module.css';

interface Props {
  readonly title: string;
  /** Shown at the end of the title's line. */
  readonly action?: ReactNode;
  readonly children: ReactNode;
}

/** A section of a post's page, separated by a band from the one before. */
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
