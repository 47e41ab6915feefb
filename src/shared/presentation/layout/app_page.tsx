import type { ReactNode, Ref } from 'react';
import type { Action } from '../buttons/use_busy_action';
import { AppRefreshIndicator } from '../lists/app_refresh_indicator';
import { ScrollArea } from '../lists/scroll_area';
import styles from './app_page.module.css';

interface Props {
  /** Stays in place: an `AppBar`, or the `AppHeader` of the main tabs. */
  readonly head: ReactNode;
  readonly children: ReactNode;
  /** Buttons of equal width that stay at the bottom, above the keyboard. */
  readonly foot?: ReactNode;
  /** Stays in the bottom right corner, above what scrolls. */
  readonly floating?: ReactNode;
  /** The look of the part below the head. */
  readonly className?: string | undefined;
  /** Cards stand out from the page. */
  readonly hasCards?: boolean;
  /** Lets the user pull the page to have it loaded anew. */
  readonly onRefresh?: Action;
  /** The element that scrolls. */
  readonly ref?: Ref<HTMLDivElement>;
}

/** A page with its head, below which everything scrolls. */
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
