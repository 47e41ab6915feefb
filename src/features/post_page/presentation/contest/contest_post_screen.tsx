/*
 * Shows contest entries in a swipe viewer fed by the same provider as the entry list, so pages
 * fetched here extend that list as well. Each index maps to a post, and swiping near the end asks
 * the provider's notifier for more.
 */
import { useCallback, useState } from 'react';
import { contestEntriesProvider } from '@/features/contest/state/contest_entries';
import { heroTagOf } from '@/features/post/presentation/hero_tag';
import type { ContestPostRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { SwipeViewer } from '@/shared/presentation/swipe_viewer/swipe_viewer';
import { useProviderRef, useWatch } from '@/state/react';
import { PostView } from '../screen/post_view';

/** The next page is loaded when a swipe gets this close to the last post. */
const fetchDistance = 3;

/** Shows the entries of a contest one at a time. */
export function ContestPostScreen({ contestId, place, index: initialIndex }: ContestPostRouteArgs) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const entries = contestEntriesProvider({ contestId, place });
  const posts = useWatch(entries, ({ items }) => items);
  // State keeps the id from the first render, so later changes to the list don't alter which post
  // counts as the opened one. Swiping back to it makes isReachedBySwipe false again.
  const [openedId] = useState(posts[initialIndex]?.pictureId);
  const renderPage = useCallback(
    (index: number) => {
      // The viewer's count is posts.length, so an index within it has a post.
      const post = posts[index]!;
      return (
        <PostView
          key={post.pictureId}
          listed={post}
          heroTag={heroTagOf(place, post)}
          place={place}
          isReachedBySwipe={post.pictureId !== openedId}
        />
      );
    },
    [posts, place, openedId],
  );
  const fetchNearEnd = (index: number) => {
    // With 20 posts loaded, this asks for the next page at index 17.
    if (index + fetchDistance === posts.length) void ref.notifier(entries).fetchNextPage();
  };
  return (
    <SwipeViewer
      head={<AppBar title={l10n.post} />}
      count={posts.length}
      initialIndex={initialIndex}
      renderPage={renderPage}
      onPageChanged={fetchNearEnd}
    />
  );
}
