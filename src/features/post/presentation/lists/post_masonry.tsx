import { type ReactNode, useCallback } from 'react';
import { PagedMasonry } from '@/shared/presentation/lists/paged_masonry';
import type { Post } from '../../domain/post';
import { ShimmerTimeline } from '../tiles/shimmer_timeline_item';
import { TimelineItem, type TimelineItemProps } from '../tiles/timeline_item';
import { NoPosts } from './no_posts';
import { PictureAhead } from './picture_ahead';
import styles from './post_masonry.module.css';
import { type PostFeedProps, usePostFeed } from './use_post_feed';

interface Props extends PostFeedProps, Pick<TimelineItemProps, 'onMenu'> {
  /** Stands in place of a feed that holds nothing. */
  readonly empty?: ReactNode;
  /** Loads pages and pictures before they are reached. */
  readonly fetchesAhead?: boolean;
}

/** A feed as tiles of any height in two columns, inside a ScrollArea. */
export function PostMasonry({ empty = <NoPosts />, fetchesAhead, onMenu, ...props }: Props) {
  const { feed, place, postCollectionId } = props;
  const { posts, isEmpty, fetchNextPage, swipePosts } = usePostFeed(props);
  const renderTile = useCallback(
    (post: Post, index: number) => (
      <>
        <TimelineItem {...{ post, place, swipePosts, postCollectionId, onMenu }} />
        {fetchesAhead && <PictureAhead feed={feed} index={index} />}
      </>
    ),
    [feed, fetchesAhead, place, swipePosts, postCollectionId, onMenu],
  );
  if (isEmpty) return empty;
  return (
    <div className={styles.masonry}>
      <PagedMasonry
        value={posts}
        onFetchNextPage={fetchNextPage}
        fetchesAhead={fetchesAhead}
        renderItem={renderTile}
        loading={<ShimmerTimeline />}
      />
    </div>
  );
}
