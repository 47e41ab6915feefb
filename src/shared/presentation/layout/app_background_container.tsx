import type { ReactNode } from 'react';
import styles from './app_background_container.module.css';

/** The grey background behind cards. */
export function AppBackgroundContainer({ children }: { readonly children: ReactNode }) {
  return <div className={styles.ground}>{children}</div>;
}
