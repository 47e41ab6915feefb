/*
 * Shows the entries of a contest as a masonry of tiles that loads page by page. The contest and
 * the place select the feed; `usePostFeed` turns it into the posts, a flag for an empty list and a
 * function for the next page, and `ContestRankingWidget` draws each post. A refresh invalidates
 * the same feed.
 */
import { type RefObject, useCallback } from 'react';
import type { Post } from '@/features/post/domain/post';
import { NoPosts } from '@/features/post/presentation/lists/no_posts';
import { usePostFeed } from '@/features/post/presentation/lists/use_post_feed';
import { ShimmerTimeline } from '@/features/post/presentation/tiles/shimmer_timeline_item';
import { AppRefreshIndicator } from '@/shared/presentation/lists/app_refresh_indicator';
import { PagedMasonry } from '@/shared/presentation/lists/paged_masonry';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { useProviderRef } from '@/state/react';
import { type ContestList, contestEntriesProvider } from '../../state/contest_entries';
import { ContestRankingWidget, contestRankingShape } from './contest_ranking_widget';
import styles from './rankings.module.css';

interface Props extends ContestList {
  /** The scrolling element. */
  readonly ref: RefObject<HTMLElement | null> | undefined;
}

/**
 * The `ref` prop is renamed because the name is used below for the provider ref.
 */
export function ContestRankingTimeline({ contestId, place, ref: scroller }: Props) {
  const ref = useProviderRef();
  const feed = contestEntriesProvider({ contestId, place });
  const { posts, isEmpty, fetchNextPage } = usePostFeed({ feed, place }, 'ContestPostRoute');
  // Memoized, so the function keeps its identity until the contest or the place changes. `index`
  // is the post's position in the list and travels on into the route that the tile opens.
  const renderTile = useCallback(
    (post: Post, index: number) => <ContestRankingWidget {...{ post, contestId, place, index }} />,
    [contestId, place],
  );
  // The empty state sits inside the refresh indicator and the scroll area, so an empty list can be
  // refreshed too.
  return (
    <AppRefreshIndicator onRefresh={() => ref.invalidate(feed)}>
      <ScrollArea ref={scroller}>
        <div className={styles.entries}>
          {isEmpty ? (
            <NoPosts />
          ) : (
            <PagedMasonry
              value={posts}
              onFetchNextPage={fetchNextPage}
              shape={contestRankingShape}
              renderItem={renderTile}
              loading={<ShimmerTimeline />}
            />
          )}
        </div>
      </ScrollArea>
    </AppRefreshIndicator>
  );
}
