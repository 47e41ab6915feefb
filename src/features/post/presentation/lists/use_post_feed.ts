import { useCallback, useEffect } from 'react';
import { type RouteName, useBuildContext } from '@/router';
import { preloadPage } from '@/router/load_page';
import type { Place } from '@/shared/services/analytics/place';
import { useProviderRef, useWatch } from '@/state/react';
import { openPostsOf } from '../../domain/filter_state';
import type { PostFeedProvider } from '../../state/paged_posts_state';
import { revealedPostsProvider } from '../../state/revealed_posts';

export interface PostFeedProps {
  readonly feed: PostFeedProvider;
  readonly place: Place;
  /** Lets a swipe on the post screen lead to sensitive posts, too. */
  readonly swipesThroughAll?: boolean;
  readonly postCollectionId?: string | undefined;
}

/** What a list and its tiles need of a feed. `viewer` is the page that the tiles open. */
export function usePostFeed(
  { feed, place, swipesThroughAll = false }: PostFeedProps,
  viewer: RouteName = 'PostRoute',
) {
  const ref = useProviderRef();
  const swipePosts = useCallback(() => {
    const { items } = ref.read(feed);
    if (swipesThroughAll) return items;
    return openPostsOf(items, place, ref.read(revealedPostsProvider(place)));
  }, [ref, feed, place, swipesThroughAll]);
  const { table } = useBuildContext().router.app;
  // A picture can fly only to a page that is there at once.
  useEffect(() => preloadPage(table, viewer), [table, viewer]);
  const posts = useWatch(feed);
  return {
    posts,
    // While there is a next page, an empty list still has to ask for it.
    isEmpty: posts.fetchStatus.kind === 'lastData' && posts.items.length === 0,
    fetchNextPage: () => ref.notifier(feed).fetchNextPage(),
    refresh: () => ref.notifier(feed).refresh(),
    swipePosts,
  };
}
