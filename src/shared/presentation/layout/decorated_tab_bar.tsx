import type { ReactNode } from 'react';
import styles from './decorated_tab_bar.module.css';

interface Props {
  /** Whether it stays at the top of the scrolling content. */
  readonly isSticky?: boolean;
  readonly children: ReactNode;
}

/** The background of a tab bar. */
export function DecoratedTabBar({ isSticky = false, children }: Props) {
  return <div className={isSticky ? styles.sticky : styles.bar}>{children}</div>;
}
