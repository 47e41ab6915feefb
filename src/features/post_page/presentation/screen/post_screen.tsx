import { useCallback } from 'react';
import { heroTagOf } from '@/features/post/presentation/hero_tag';
import type { PostRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { SwipeViewer } from '@/shared/presentation/swipe_viewer/swipe_viewer';
import { PostView } from './post_view';
import { useSwipeList } from './use_swipe_list';

/** Shows the posts of the list from which it was opened, one at a time. */
export function PostScreen(props: PostRouteArgs) {
  const { initialPost, heroTag, place = 'postScreen', postCollectionId, swipePosts } = props;
  const l10n = useL10n();
  const { posts, initialIndex } = useSwipeList(initialPost, swipePosts);
  const renderPage = useCallback(
    (index: number) => {
      const post = posts[index]!;
      // After a swipe, the closing transition goes to the tile of the visible post.
      const tag = index === initialIndex ? heroTag : heroTagOf(place, post);
      return (
        <PostView
          listed={post}
          heroTag={tag}
          place={place}
          isReachedBySwipe={index !== initialIndex}
          postCollectionId={postCollectionId}
        />
      );
    },
    [posts, initialIndex, heroTag, place, postCollectionId],
  );
  return (
    <SwipeViewer
      head={<AppBar title={l10n.post} />}
      count={posts.length}
      initialIndex={initialIndex}
      renderPage={renderPage}
    />
  );
}
