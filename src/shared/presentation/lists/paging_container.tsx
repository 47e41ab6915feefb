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
  /** Asks for the first page again, where no finger can pull the list. */
  readonly onReload?: (() => unknown) | undefined;
  /** Stands in place of the items until the first page is there; a ring unless given. */
  readonly loading?: ReactNode;
  /** Asks two screens before the end, so that a fling does not run into it. */
  readonly fetchesAhead?: boolean | undefined;
  readonly children: ReactNode;
}

/** The items of a paged list, and under them what asks for the next page. */
export function PagingContainer(props: PagingContainerProps) {
  const { status, onFetchNextPage, onReload, loading, fetchesAhead = false, children } = props;
  // An earlier screen, which may still be on its way out, has left the failure.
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

/** A finger pulls the list to try again; who has none, or can't pull it, is given a button. */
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

/** Asks for the next page when it is wholly in view, and again after each page that left it there. */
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
  });
  useEffect(() => {
    // Rounded layouts make even a box that is wholly in view a little less than 1.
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
