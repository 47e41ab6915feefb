/*
 * Sends the staff's decisions about a picture to the post repository and tells the outcome in a
 * toast. The three actions share one path: await the repository's Result, then hand it to confirm
 * with their own success text.
 */
import type { BuildContext } from '@/router';
import type { Result } from '@/shared/domain/result';
import type { ToastPlacement } from '@/shared/presentation/toasts/app_toast';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { postRepositoryProvider } from '../../data/post_repository';

/**
 * Used by the two actions that act against a post. Their message also carries the picture's id,
 * which shows which post was hit.
 */
const inTheMiddle: ToastPlacement = { position: 'middle' };

export async function addToSafeTimeline(context: BuildContext, ref: Ref, pictureId: string) {
  const result = await ref.read(postRepositoryProvider).addPostsToSafetyTimeline(pictureId);
  confirm(context, ref, result, '安全安心TLに追加しました');
}

export async function removeAsNsfw(context: BuildContext, ref: Ref, pictureId: string) {
  const result = await ref.read(postRepositoryProvider).postNSFW(pictureId);
  confirm(context, ref, result, `削除しました: ${pictureId}`, inTheMiddle);
}

export async function shadowBan(context: BuildContext, ref: Ref, pictureId: string) {
  const result = await ref.read(postRepositoryProvider).postShadowban(pictureId);
  confirm(context, ref, result, `シャドウバンしました: ${pictureId}`, inTheMiddle);
}

/**
 * The placement applies to success alone. A failed result gives the general error text as an error
 * toast, whichever action it came from.
 */
function confirm(
  context: BuildContext,
  ref: Ref,
  result: Result<void>,
  message: string,
  placement?: ToastPlacement,
): void {
  if (result.ok) showToast(context, ref, message, placement);
  else showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
}
