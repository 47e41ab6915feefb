/*
 * Shows a decorative icon with a paragraph. Screen readers skip the icon, so the text has to
 * explain everything alone.
 */
import type { ReactNode } from 'react';
import styles from './empty_notice.module.css';

interface Props {
  readonly icon: ReactNode;
  readonly text: string;
}

/** Replaces an empty list and explains it. */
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
