import { type ReactNode, useCallback } from 'react';
import { PagedMasonry } from '@/shared/presentation/lists/paged_masonry';
import type { Post } from '../../domain/post';
import { ShimmerTimeline } from '../tiles/shimmer_timeline_item';
import { TimelineItem, type TimelineItemProps, timelineItemShape } from '../tiles/timeline_item';
import { NoPosts } from './no_posts';
import styles from './post_masonry.module.css';
import { type PostFeedProps, usePostFeed } from './use_post_feed';

interface Props extends PostFeedProps, Pick<TimelineItemProps, 'onMenu'> {
  /** Shown in place of an empty feed. */
  readonly empty?: ReactNode;
  /** Loads the next page before it is scrolled to. */
  readonly fetchesAhead?: boolean;
}

/** A feed as two columns of tiles with varying heights, inside a ScrollArea. */
export function PostMasonry({ empty = <NoPosts />, fetchesAhead, onMenu, ...props }: Props) {
  const { place, postCollectionId } = props;
  const { posts, isEmpty, fetchNextPage, refresh, swipePosts } = usePostFeed(props);
  const renderTile = useCallback(
    (post: Post) => <TimelineItem {...{ post, place, swipePosts, postCollectionId, onMenu }} />,
    [place, swipePosts, postCollectionId, onMenu],
  );
  if (isEmpty) return empty;
  return (
    <div className={styles.masonry}>
      <PagedMasonry
        value={posts}
        onFetchNextPage={fetchNextPage}
        onReload={refresh}
        fetchesAhead={fetchesAhead}
        shape={timelineItemShape}
        renderItem={renderTile}
        loading={<ShimmerTimeline />}
      />
    </div>
  );
}
