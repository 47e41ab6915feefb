import { LockIcon } from '@phosphor-icons/react/dist/csr/Lock';
import type { ReactNode } from 'react';
import styles from './feature_unavailable_widget.module.css';

interface Props {
  /** Why the settings can't be used; undefined if they can. */
  readonly message: string | undefined;
  readonly children: ReactNode;
}

/** Covers settings that can't be used with a notice, and disables them. */
export function FeatureUnavailableWidget({ message, children }: Props) {
  const isLocked = message !== undefined;
  return (
    <div className={styles.place}>
      <div className={isLocked ? styles.locked : undefined} inert={isLocked}>
        {children}
      </div>
      {isLocked && (
        <div className={styles.notice}>
          <span className={styles.lock}>
            <LockIcon weight="bold" />
          </span>
          {message}
        </div>
      )}
    </div>
  );
}
