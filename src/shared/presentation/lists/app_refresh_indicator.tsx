/*
 * Offers one `refresh` in three ways: by a pull, by a button, and to descendants through
 * `useRefresh`. It runs the current `onRefresh` and hands a failure to `report`, so callers wait
 * for the end but needn't handle the error.
 */
import { createContext, type ReactNode, useContext, useEffect, useRef } from 'react';
import { assets } from '@/gen/assets';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useFailureReport } from '../use_failure_report';
import styles from './app_refresh_indicator.module.css';
import { followPull } from './follow_pull';

const CurrentRefresh = createContext<(() => Promise<void>) | undefined>(undefined);

/** Returns a function that refreshes the surrounding list; undefined if it can't be refreshed. */
export function useRefresh(): (() => Promise<void>) | undefined {
  return useContext(CurrentRefresh);
}

interface Props {
  readonly onRefresh: () => Promise<unknown> | unknown;
  readonly children: ReactNode;
}

/** Pull to refresh for the scrolling content inside. */
export function AppRefreshIndicator({ onRefresh, children }: Props) {
  const l10n = useL10n();
  const place = useRef<HTMLDivElement>(null);
  const indicator = useRef<HTMLDivElement>(null);
  const report = useFailureReport();
  // Holds the callbacks of the last committed render, because `refresh` is created once and would
  // otherwise keep calling those of the first.
  const latest = useRef({ onRefresh, report });
  useEffect(() => {
    latest.current = { onRefresh, report };
  }, [onRefresh, report]);
  // Stays the same function for the component's whole life. A new one on each render would detach
  // `followPull`, even in the middle of a pull, and render the context's readers again.
  const refresh = useRef(async () => {
    try {
      // Inside the `try`, the `await` covers a plain return value, a rejection and a synchronous
      // throw alike.
      await latest.current.onRefresh();
    } catch (error) {
      latest.current.report(error);
    }
  }).current;
  useEffect(() => followPull(place.current!, indicator.current!, refresh), [refresh]);
  return (
    <CurrentRefresh value={refresh}>
      <div ref={place} className={styles.place}>
        <button type="button" className={styles.button} onClick={refresh}>
          {l10n.reload}
        </button>
        {children}
        <div ref={indicator} className={styles.indicator} aria-hidden="true">
          <img src={assets.serviceIcon} alt="" />
        </div>
      </div>
    </CurrentRefresh>
  );
}
