import type { ReactNode } from 'react';
import { useBuildContext } from '@/router';
import { AppPopButton } from '../buttons/app_pop_button';
import styles from './app_bar.module.css';

interface Props {
  readonly title?: ReactNode;
  /** The way back, where there is one, unless given. */
  readonly leading?: ReactNode;
  readonly actions?: ReactNode;
  /** Leaves more of the screen to the page. */
  readonly isLow?: boolean;
  readonly className?: string | undefined;
}

/** The head of a page. */
export function AppBar({ title, leading, actions, isLow, className }: Props) {
  const context = useBuildContext();
  return (
    <header className={`${isLow ? styles.low : styles.bar} ${className ?? ''}`}>
      <div className={styles.leading}>{leading ?? (context.canClose && <AppPopButton />)}</div>
      {title !== undefined && <h1 className={styles.title}>{title}</h1>}
      <div className={styles.actions}>{actions}</div>
    </header>
  );
}
