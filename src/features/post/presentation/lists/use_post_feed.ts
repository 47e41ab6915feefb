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
  /** Includes sensitive posts when swiping from post to post. */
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
  // The picture's transition needs the page's code to be loaded already.
  useEffect(() => preloadPage(table, viewer), [table, viewer]);
  const posts = useWatch(feed);
  return {
    posts,
    // An empty list with a next page is not final: it still has to load that page.
    isEmpty: posts.fetchStatus.kind === 'lastData' && posts.items.length === 0,
    fetchNextPage: () => ref.notifier(feed).fetchNextPage(),
    refresh: () => ref.notifier(feed).refresh(),
    swipePosts,
  };
}
