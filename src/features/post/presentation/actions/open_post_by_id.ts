/*
 * Loads a post by its id and pushes its page only once the post has arrived, so the page starts
 * with a full post.
 */
import type { BuildContext } from '@/router';
import { PostRoute } from '@/router/routes';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import type { Ref } from '@/state';
import { postRepositoryProvider } from '../../data/post_repository';

/** Fetches a post and opens it, or shows an error. */
export function openPostById(
  context: BuildContext,
  ref: Ref,
  pictureId: string,
  heroTag: string,
): Promise<void> {
  return appAsyncAction(context, ref, ref.read(postRepositoryProvider).getPost(pictureId), {
    holds: false,
    // The result of `push` is dropped, so the action doesn't wait for it.
    onSuccess: (initialPost) => void context.push(PostRoute({ initialPost, heroTag })),
  });
}
