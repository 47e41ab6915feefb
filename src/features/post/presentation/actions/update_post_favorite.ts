import { showMissionClearDialog } from '@/features/quest/presentation/show_mission_clear_dialog';
import type { BuildContext } from '@/router';
import { type AppException, displayMessage } from '@/shared/domain/app_exception';
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { makeOnce, whenMade } from '@/shared/network/make_once';
import { requestsInFlightProvider } from '@/shared/network/requests_in_flight';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { recordFailure } from '@/shared/services/record_failure';
import type { Ref } from '@/state';
import { type FavoriteAnswer, postRepositoryProvider } from '../../data/post_repository';
import type { Post } from '../../domain/post';
import { likeStateAfter } from '../../domain/post_change';
import { pendingLikesProvider } from '../../state/pending_likes';
import { publishPostUpdate } from '../../state/post_bus';

/**
 * Likes or unlikes a post, and returns whether it is liked now; undefined if nothing was done. The
 * request toggles the like, so one is in flight per post, and further calls are ignored. If the
 * post was liked on another device since it was loaded, it loses that like: the answer has the
 * resulting state.
 */
export async function updatePostFavorite(
  context: BuildContext,
  ref: Ref,
  post: Post,
): Promise<boolean | undefined> {
  const answer = await ref
    .read(requestsInFlightProvider)
    .sendOrDrop(`like ${post.pictureId}`, () => flipLike(ref, post));
  if (answer === undefined) return undefined;
  if (!answer.ok) {
    report(context, ref, answer.error);
    return undefined;
  }
  if (answer.value.hasLiked) ref.read(amplitudeServiceProvider).logEvent('favorite');
  void showMissionClearDialog(context, ref, answer.value.mission, 100);
  return answer.value.hasLiked;
}

async function flipLike(ref: Ref, post: Post): Promise<Result<FavoriteAnswer>> {
  const { pictureId } = post;
  const hasLiked = !post.isFavorite;
  const repository = ref.read(postRepositoryProvider);
  ref.notifier(pendingLikesProvider).begin(pictureId, hasLiked);
  const answer = await makeOnce<FavoriteAnswer>(ref, {
    key: `like ${pictureId} ${hasLiked}`,
    send: () => repository.postFavorite(pictureId),
    async find() {
      const { isFavorite } = valueOrThrow(await repository.getPost(pictureId));
      return isFavorite === hasLiked ? success({ hasLiked, mission: undefined }) : undefined;
    },
  });
  whenMade(answer, ({ hasLiked }) =>
    publishPostUpdate(ref, pictureId, likeStateAfter(post, hasLiked)),
  );
  // Lets the bus deliver first, or the heart would show the old state for a moment.
  await Promise.resolve();
  ref.notifier(pendingLikesProvider).end(pictureId);
  return answer;
}

function report(context: BuildContext, ref: Ref, error: AppException): void {
  if (error.code === 'alreadyLiked') {
    showToast(context, ref, displayMessage(error.message, context), { type: 'error' });
  } else {
    recordFailure(ref, error.exception ?? error);
  }
}
