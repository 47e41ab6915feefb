import type { ReactNode } from 'react';
import styles from './app_background_container.module.css';

/** The grey ground on which cards lie. */
export function AppBackgroundContainer({ children }: { readonly children: ReactNode }) {
  return <div className={styles.ground}>{children}</div>;
}
