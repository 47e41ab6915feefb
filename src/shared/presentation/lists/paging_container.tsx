import { type ReactNode, useEffect, useRef } from 'react';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import type { PagedFetchStatus } from '@/shared/model/paged_async_value';
import { AppErrorContent } from '../errors/app_error_content';
import { ReloadButton } from '../errors/reload_button';
import { AppCircularProgressIndicator } from '../layout/app_circular_progress_indicator';
import { useRefresh } from './app_refresh_indicator';
import styles from './paging_container.module.css';
import { useScrollView } from './scroll_area';

export interface PagingContainerProps {
  readonly status: PagedFetchStatus;
  readonly onFetchNextPage: () => unknown;
  /** Loads the first page again, if the list can't be pulled to refresh. */
  readonly onReload?: (() => unknown) | undefined;
  /** Shown until the first page is there; a spinner by default. */
  readonly loading?: ReactNode;
  /** Loads the next page two screens before the end, so that a fling doesn't run into it. */
  readonly fetchesAhead?: boolean | undefined;
  readonly children: ReactNode;
}

/** The items of a paged list, followed by the element that loads the next page. */
export function PagingContainer(props: PagingContainerProps) {
  const { status, onFetchNextPage, onReload, loading, fetchesAhead = false, children } = props;
  // An earlier screen, which may still be closing, has left this error.
  useOnMount(() => {
    if (status.kind === 'error') onReload?.();
  });
  switch (status.kind) {
    case 'loading':
      return (
        loading ?? (
          <div className={styles.rest}>
            <AppCircularProgressIndicator />
          </div>
        )
      );
    case 'error':
      return <FirstPageError onReload={onReload} />;
    case 'data':
      return (
        <>
          {children}
          <PagingTrigger status={status} isAhead={fetchesAhead} onSeen={onFetchNextPage} />
        </>
      );
    case 'paging':
      return (
        <>
          {children}
          <div className={styles.paging}>
            <AppCircularProgressIndicator />
          </div>
        </>
      );
    case 'pagingError':
      return (
        <>
          {children}
          <div className={styles.pagingError}>
            <AppErrorContent.connectionError onReload={onFetchNextPage} />
          </div>
        </>
      );
    case 'lastData':
      return children;
  }
}

/** With a finger, the list is pulled to try again. Otherwise there is a button. */
function FirstPageError({ onReload }: Pick<PagingContainerProps, 'onReload'>) {
  const refresh = useRefresh();
  return (
    <div className={styles.rest}>
      <AppErrorContent.connectionError onReload={refresh ? undefined : onReload} />
      {refresh && (
        <div className={styles.withoutFinger}>
          <ReloadButton onPressed={refresh} />
        </div>
      )}
    </div>
  );
}

/** Loads the next page when it is fully visible, and again if the new page leaves it so. */
function PagingTrigger(props: {
  status: PagedFetchStatus;
  isAhead: boolean;
  onSeen: () => unknown;
}) {
  const { status, isAhead, onSeen } = props;
  const { element: area } = useScrollView();
  const trigger = useRef<HTMLDivElement>(null);
  const latest = useRef(onSeen);
  useEffect(() => {
    latest.current = onSeen;
  }, [onSeen]);
  useEffect(() => {
    // Rounding makes the ratio of even a fully visible element slightly less than 1.
    const wholly = 0.98;
    const observer = new IntersectionObserver(
      (entries) => {
        if (entries.some((entry) => entry.intersectionRatio >= wholly)) void latest.current();
      },
      { root: area, rootMargin: isAhead ? '0px 0px 200%' : '0px', threshold: wholly },
    );
    observer.observe(trigger.current!);
    return () => observer.disconnect();
  }, [area, status, isAhead]);
  return <div ref={trigger} className={styles.trigger} />;
}
