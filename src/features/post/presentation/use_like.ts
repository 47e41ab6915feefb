import { useBuildContext } from '@/router';
import { useFailureReport } from '@/shared/presentation/use_failure_report';
import { useProviderRef, useWatch } from '@/state/react';
import type { Post } from '../domain/post';
import { type LikeState, likeStateAfter } from '../domain/post_change';
import { pendingLikesProvider } from '../state/pending_likes';
import { postDetailDataProvider } from '../state/post_detail_state';
import { updatePostFavorite } from './actions/update_post_favorite';

export interface Like extends LikeState {
  readonly toggle: () => Promise<void>;
}

/**
 * The like state to show for a post. Optimistic: it changes at the tap, and is rolled back if the
 * request fails. In a contest a like earns points, so the post is refetched there.
 */
export function useLike(post: Post, isContest = false): Like {
  const context = useBuildContext();
  const ref = useProviderRef();
  const report = useFailureReport();
  const wanted = useWatch(pendingLikesProvider, (likes) => likes.get(post.pictureId));
  return {
    ...likeStateAfter(post, wanted ?? post.isFavorite),
    async toggle() {
      const isLiked = await updatePostFavorite(context, ref, post).catch(report);
      if (isLiked !== undefined && isContest)
        ref.invalidate(postDetailDataProvider(post.pictureId));
    },
  };
}
