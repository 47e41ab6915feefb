import type { ReactNode } from 'react';
import styles from './floating_bar.module.css';

/**
 * Floats over the lower edge of scrolling content. It is the last element there, so it covers
 * nothing once everything was scrolled.
 */
export function FloatingBar({ children }: { readonly children: ReactNode }) {
  return <div className={styles.bar}>{children}</div>;
}
