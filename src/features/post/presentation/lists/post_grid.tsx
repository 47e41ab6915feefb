import { type ReactNode, useCallback } from 'react';
import { PagedGrid } from '@/shared/presentation/lists/paged_grid';
import type { Post } from '../../domain/post';
import { PictureItem } from '../tiles/picture_item';
import { NoPosts } from './no_posts';
import { type PostFeedProps, usePostFeed } from './use_post_feed';

interface Props extends PostFeedProps {
  /** Shown in place of an empty feed. */
  readonly empty?: ReactNode;
}

/** A feed as square tiles in three columns, inside a ScrollArea. */
export function PostGrid({ empty = <NoPosts />, ...props }: Props) {
  const { place, postCollectionId } = props;
  const { posts, isEmpty, fetchNextPage, swipePosts } = usePostFeed(props);
  const renderTile = useCallback(
    (post: Post) => <PictureItem {...{ post, place, swipePosts, postCollectionId }} />,
    [place, swipePosts, postCollectionId],
  );
  if (isEmpty) return empty;
  return <PagedGrid value={posts} onFetchNextPage={fetchNextPage} renderItem={renderTile} />;
}
