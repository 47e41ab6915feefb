import type { ReactNode } from 'react';
import styles from './decorated_tab_bar.module.css';

interface Props {
  /** Stays at the top of the part that scrolls. */
  readonly isSticky?: boolean;
  readonly children: ReactNode;
}

/** The ground of a strip of tabs. */
export function DecoratedTabBar({ isSticky = false, children }: Props) {
  return <div className={isSticky ? styles.sticky : styles.bar}>{children}</div>;
}
