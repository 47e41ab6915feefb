/*
 * Shows the ranked people of a contest as a list that loads page by page. One provider serves it
 * all: its state goes to the list, its notifier fetches the next page, and a refresh invalidates
 * it.
 */
import type { RefObject } from 'react';
import { AppRefreshIndicator } from '@/shared/presentation/lists/app_refresh_indicator';
import { PagedList } from '@/shared/presentation/lists/paged_list';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { useProviderRef, useWatch } from '@/state/react';
import type { ContestRankedUser } from '../../domain/contest_ranking';
import { contestUserRankingProvider } from '../../state/contest_user_ranking';
import { RankedUserItem } from './ranked_user_item';
import styles from './rankings.module.css';

interface Props {
  readonly contestId: string;
  /** The scrolling element. */
  readonly ref: RefObject<HTMLElement | null> | undefined;
}

/**
 * Kept outside the component, as it needs nothing but the user; the list therefore gets the same
 * function on each render.
 */
const renderRow = (user: ContestRankedUser) => <RankedUserItem user={user} />;

export function ContestUserRanking({ contestId, ref: scroller }: Props) {
  const ref = useProviderRef();
  const provider = contestUserRankingProvider(contestId);
  // The whole state is passed to `PagedList`, not only the value, so this component has no
  // branches of its own for loading and errors.
  const users = useWatch(provider);
  return (
    <AppRefreshIndicator onRefresh={() => ref.invalidate(provider)}>
      <ScrollArea ref={scroller}>
        <div className={styles.people}>
          <PagedList
            value={users}
            onFetchNextPage={() => ref.notifier(provider).fetchNextPage()}
            renderItem={renderRow}
            estimatedHeight={56}
          />
        </div>
      </ScrollArea>
    </AppRefreshIndicator>
  );
}
