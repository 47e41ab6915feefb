import type { BuildContext } from '@/router';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { postRepositoryProvider } from '../../data/post_repository';
import type { Post } from '../../domain/post';
import { publishPostUpdate } from '../../state/post_bus';

/** `limitExceeded` shows nothing: the caller offers to replace a pin. */
export type PinOutcome = 'done' | 'failed' | 'limitExceeded';

/** Pins a post to its author's page, or unpins a pinned one. */
export async function updatePostPin(
  context: BuildContext,
  ref: Ref,
  { pictureId, isPinned }: Post,
): Promise<PinOutcome> {
  const { l10n } = context;
  const repository = ref.read(postRepositoryProvider);
  const answer = await (isPinned
    ? repository.unPinPicture(pictureId)
    : repository.pinPicture(pictureId));
  if (answer.ok && answer.value) {
    showToast(context, ref, isPinned ? l10n.postUnpinned : l10n.postPinned);
    // The service counts from 1. Until the list is fetched again, the latest pin comes first.
    const pinnedOrder = isPinned ? undefined : -Date.now();
    publishPostUpdate(ref, pictureId, { isPinned: !isPinned, pinnedOrder });
    return 'done';
  }
  if (!answer.ok && answer.error.code === 'limitExceeded') return 'limitExceeded';
  showToast(context, ref, l10n.messageNetworkError, { type: 'error' });
  return 'failed';
}
