import type { ReactNode } from 'react';
import styles from './centered.module.css';

/** Fills the rest of a column, with a spinner, an error or a short text in the middle. */
export function Centered({ children }: { readonly children: ReactNode }) {
  return <div className={styles.middle}>{children}</div>;
}
