import type { ReactNode } from 'react';
import { useBuildContext } from '@/router';
import { AppPopButton } from '../buttons/app_pop_button';
import styles from './app_bar.module.css';

interface Props {
  readonly title?: ReactNode;
  /** A back button by default, if there is a page to go back to. */
  readonly leading?: ReactNode;
  readonly actions?: ReactNode;
  /** A lower bar, which leaves more room for the page. */
  readonly isLow?: boolean;
  readonly className?: string | undefined;
}

/** The title bar of a page. */
export function AppBar({ title, leading, actions, isLow, className }: Props) {
  const context = useBuildContext();
  return (
    <header className={`${isLow ? styles.low : styles.bar} ${className ?? ''}`}>
      <div className={styles.leading} data-way-out>
        {leading ?? (context.canClose && <AppPopButton />)}
      </div>
      {title !== undefined && <h1 className={styles.title}>{title}</h1>}
      <div className={styles.actions}>{actions}</div>
    </header>
  );
}
