import type { ReactNode } from 'react';
import styles from './floating_bar.module.css';

/** Lies over the lower edge of what scrolls. It stands last in there, and so covers nothing at the end. */
export function FloatingBar({ children }: { readonly children: ReactNode }) {
  return <div className={styles.bar}>{children}</div>;
}
