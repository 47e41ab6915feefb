import type { ReactNode } from 'react';
import styles from './centered.module.css';

/** Takes the room that a column leaves, with a ring, a failure or a few words in its middle. */
export function Centered({ children }: { readonly children: ReactNode }) {
  return <div className={styles.middle}>{children}</div>;
}
