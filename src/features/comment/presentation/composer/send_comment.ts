import type { BuildContext } from '@/router';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import type { Comment } from '../../domain/comment';
import { commentDraftProvider } from '../../state/comment_draft';
import { postCommentsProvider } from '../../state/post_comments';

/** Clears the field at once, and restores the text if it could not be sent. */
export async function sendComment(
  context: BuildContext,
  ref: Ref,
  pictureId: string,
): Promise<Comment | undefined> {
  const { l10n } = context;
  const drafts = commentDraftProvider(pictureId);
  const { text, replyTo, picture } = ref.read(drafts);
  if (text === '') {
    showToast(context, ref, l10n.emptyContents, { type: 'warning' });
    return undefined;
  }
  // The next comment answers the same one.
  const draft = ref.notifier(drafts).take({ text: '', replyTo });
  ref.read(amplitudeServiceProvider).logEvent('comment', replyTo && { Type: 'Reply' });
  const comments = ref.notifier(postCommentsProvider(pictureId));
  const sent = await (replyTo
    ? comments.postReply(replyTo.commentId, text, picture)
    : comments.postComment(text));
  if (!sent.ok) {
    ref.notifier(drafts).giveBack(draft);
    showToast(context, ref, l10n.messageNetworkError, { type: 'error' });
    return undefined;
  }
  showToast(context, ref, replyTo ? l10n.replyPosted : l10n.commentPosted);
  return sent.value;
}
