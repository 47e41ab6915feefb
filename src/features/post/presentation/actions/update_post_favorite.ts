import { showMissionClearDialog } from '@/features/quest/presentation/show_mission_clear_dialog';
import type { BuildContext } from '@/router';
import { type AppException, displayMessage } from '@/shared/domain/app_exception';
import { isOutcomeUnknown } from '@/shared/network/or_read_again';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { recordFailure } from '@/shared/services/record_failure';
import type { Ref } from '@/state';
import { postRepositoryProvider } from '../../data/post_repository';
import type { Post } from '../../domain/post';
import { likeStateAfter } from '../../domain/post_change';
import { pendingLikesProvider } from '../../state/pending_likes';
import { publishPostUpdate, readPostAgain } from '../../state/post_bus';

/**
 * Likes a post, or takes its like back, and gives whether it is liked now: nothing if that was not
 * done. The request flips the like, so a post has one under way at a time and a second call meanwhile
 * does nothing. A post that was liked elsewhere since it was loaded loses that like: the answer says
 * how it has ended.
 */
export async function updatePostFavorite(
  context: BuildContext,
  ref: Ref,
  post: Post,
): Promise<boolean | undefined> {
  const { pictureId } = post;
  if (ref.read(pendingLikesProvider).has(pictureId)) return undefined;
  ref.notifier(pendingLikesProvider).begin(pictureId, !post.isFavorite);
  const answer = await ref.read(postRepositoryProvider).postFavorite(pictureId);
  if (answer.ok) publishPostUpdate(ref, pictureId, likeStateAfter(post, answer.value.hasLiked));
  else if (isOutcomeUnknown(answer)) await readPostAgain(ref, pictureId);
  // The bus delivers first, or the heart would go back for a moment.
  await Promise.resolve();
  ref.notifier(pendingLikesProvider).end(pictureId);

  if (!answer.ok) {
    report(context, ref, answer.error);
    return undefined;
  }
  if (answer.value.hasLiked) ref.read(amplitudeServiceProvider).logEvent('favorite');
  void showMissionClearDialog(context, ref, answer.value.mission, 100);
  return answer.value.hasLiked;
}

function report(context: BuildContext, ref: Ref, error: AppException): void {
  if (error.code === 'alreadyLiked') {
    showToast(context, ref, displayMessage(error.message, context), { type: 'error' });
  } else {
    recordFailure(ref, error.exception ?? error);
  }
}
