import type { ReactNode, Ref } from 'react';
import type { Action } from '../buttons/use_busy_action';
import { AppRefreshIndicator } from '../lists/app_refresh_indicator';
import { ScrollArea } from '../lists/scroll_area';
import styles from './app_page.module.css';

interface Props {
  /** Doesn't scroll: an `AppBar`, or the `AppHeader` of the main tabs. */
  readonly head: ReactNode;
  readonly children: ReactNode;
  /** Buttons of equal width, fixed at the bottom above the keyboard. */
  readonly foot?: ReactNode;
  /** Fixed in the bottom right corner, above the scrolling content. */
  readonly floating?: ReactNode;
  /** The class of the part below the head. */
  readonly className?: string | undefined;
  /** Gives the page the background for cards. */
  readonly hasCards?: boolean;
  /** Makes the page refreshable by pulling it down. */
  readonly onRefresh?: Action;
  /** The scrolling element. */
  readonly ref?: Ref<HTMLDivElement>;
}

/** A page with a fixed head, below which everything scrolls. */
export function AppPage(props: Props) {
  const { head, children, foot, floating, className, hasCards = false, onRefresh, ref } = props;
  const body = (
    <ScrollArea ref={ref}>
      <main className={className}>{children}</main>
    </ScrollArea>
  );
  return (
    <div className={hasCards ? styles.pageOfCards : styles.page}>
      {head}
      {onRefresh ? <AppRefreshIndicator onRefresh={onRefresh}>{body}</AppRefreshIndicator> : body}
      {floating && <aside className={styles.floating}>{floating}</aside>}
      {foot && <footer className={styles.foot}>{foot}</footer>}
    </div>
  );
}
