/*
 * Sends a post's draft as a comment or a reply and reports the outcome in a toast. The request
 * itself is handed to the draft's notifier as a function, along with the draft that should follow
 * it.
 */
import type { BuildContext } from '@/router';
import { whenMade } from '@/shared/network/make_once';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { commentDraftProvider } from '../../state/comment_draft';
import { postCommentsProvider } from '../../state/post_comments';

/** Clears the field at once, and restores the text if it could not be sent. */
export async function sendComment(
  context: BuildContext,
  ref: Ref,
  pictureId: string,
  onWritten: (commentId: number) => void,
): Promise<void> {
  const { l10n } = context;
  const drafts = commentDraftProvider(pictureId);
  // Read once, before anything is awaited: the request and the final toast both go by this reply
  // target, even if the user picks another one meanwhile.
  const { text, replyTo, picture } = ref.read(drafts);
  if (text === '') return showToast(context, ref, l10n.emptyContents, { type: 'warning' });

  ref.read(amplitudeServiceProvider).logEvent('comment', replyTo && { Type: 'Reply' });
  const comments = ref.notifier(postCommentsProvider(pictureId));
  // A picture is passed on only with a reply; one left in the draft without a reply target is not
  // sent.
  const post = () =>
    replyTo ? comments.postReply(replyTo.commentId, text, picture) : comments.postComment(text);
  // The next comment answers the same one.
  const sent = await ref.notifier(drafts).send(post, { text: '', replyTo });
  if (!sent.ok) showToast(context, ref, l10n.messageNetworkError, { type: 'error' });
  whenMade(sent, ({ commentId }) => {
    showToast(context, ref, replyTo ? l10n.replyPosted : l10n.commentPosted);
    onWritten(commentId);
  });
}
