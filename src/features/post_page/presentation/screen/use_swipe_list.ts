import { useEffect, useState } from 'react';
import type { Post } from '@/features/post/domain/post';
import { hearPostChanges } from '@/features/post/state/post_bus';
import { useProviderRef } from '@/state/react';

interface SwipeList {
  readonly posts: readonly Post[];
  readonly initialIndex: number;
}

/**
 * The posts to swipe through: the list as it was when the viewer opened, with each post kept up to
 * date. A post that isn't in the list is shown alone.
 */
export function useSwipeList(initialPost: Post, swipePosts: readonly Post[] = []): SwipeList {
  const ref = useProviderRef();
  const place = swipePosts.findIndex(({ pictureId }) => pictureId === initialPost.pictureId);
  const [posts, setPosts] = useState(place < 0 ? [initialPost] : swipePosts);
  useEffect(() => hearPostChanges(ref, (change) => setPosts((all) => all.map(change))), [ref]);
  return { posts, initialIndex: Math.max(0, place) };
}
