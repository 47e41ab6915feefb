/*
 * Renders one comment or reply as a row with its menu button. `CommentItem` decides between the
 * words and a line saying why they are unavailable, and which menu the viewer gets. `Words` shows
 * the writer, the text and the actions: replying changes the post's draft, which the composer
 * watches, and hiding goes through `hideOrShow`. Neither component holds state of its own, so a
 * row changes only with the comment and the flags it is given.
 */
import { DotsThreeIcon } from '@phosphor-icons/react/dist/csr/DotsThree';
import { WarningCircleIcon } from '@phosphor-icons/react/dist/csr/WarningCircle';
import { LinkedText } from '@/features/post/presentation/linked_text';
import { type BuildContext, useBuildContext } from '@/router';
import { UserRouteRoute } from '@/router/routes';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { copyText } from '@/shared/presentation/copy_text';
import { useLongPress } from '@/shared/presentation/gestures/use_long_press';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { s } from '@/shared/themes/scale';
import { dateTime } from '@/shared/utils/relative_time';
import { useProviderRef } from '@/state/react';
import type { Comment } from '../../domain/comment';
import { commentDraftProvider } from '../../state/comment_draft';
import { hideOrShow, showCommentMenuBottomSheet, showDeleteCommentDialog } from './comment_actions';
import styles from './comment_item.module.css';
import { ReplyPictureButton } from './reply_picture_button';

export interface CommentItemProps {
  readonly comment: Comment;
  /** The page below the sheet. */
  readonly page: BuildContext;
  readonly myUsername: string;
  /**
   * Not enough by itself: `Words` offers a reply only to a visible comment that isn't a reply.
   */
  readonly mayReply: boolean;
  /**
   * Set regardless of who wrote the comment; `CommentItem` withdraws it for the viewer's own ones.
   */
  readonly mayHide: boolean;
}

export function CommentItem({ comment, page, myUsername, mayReply, mayHide }: CommentItemProps) {
  const l10n = useL10n();
  const names = useControlNames();
  const sheet = useBuildContext();
  const ref = useProviderRef();
  // Both can be empty: the name of a deleted account, and the viewer's until it is loaded.
  const isOwn = myUsername !== '' && comment.username === myUsername;
  // The button stands outside the choice between words and notice, so a comment whose words are
  // withheld can still be deleted by its writer or reported by others.
  const showMore = () => {
    if (isOwn) showDeleteCommentDialog(sheet, ref, comment);
    else showCommentMenuBottomSheet({ sheet, page }, ref, comment);
  };
  return (
    <div className={styles.row}>
      {comment.account === 'available' ? (
        <Words comment={comment} mayReply={mayReply} mayHide={mayHide && !isOwn} />
      ) : (
        <p className={styles.unavailable}>
          <WarningCircleIcon />
          {comment.account === 'deleted'
            ? l10n.commentFromInactiveAccount
            : l10n.commentFromRestrictedAccount}
        </p>
      )}
      <button type="button" className={styles.more} aria-label={names.actions} onClick={showMore}>
        <DotsThreeIcon weight="bold" />
      </button>
    </div>
  );
}

/**
 * `mayHide` arrives here already narrowed to other people's comments, so it is not compared with
 * the viewer's name again.
 */
function Words({ comment, mayReply, mayHide }: Omit<CommentItemProps, 'page' | 'myUsername'>) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const { commentId, pictureId, username, body, date, isHidden, replyPicture } = comment;
  // `readComment` turns a missing name into '', so this needs `||`; with `??` the empty name would
  // be shown. The replacement also goes into the draft, where the field's hint uses it.
  const name = comment.name || l10n.anonymous;
  // Replies get a smaller picture, 28 instead of 36, and no "Reply" button, so threads stay one
  // level deep.
  const isReply = comment.replyId !== undefined;
  // Copies the body as it was received, with its line breaks, not the linked text on the screen.
  const longPress = useLongPress(() => void copyText(context, ref, body));
  const openWriter = () => void context.push(UserRouteRoute({ username }));
  // Sets only the target of the reply. The field needn't be reached from here, as the composer
  // focuses it when the draft changes.
  const reply = () =>
    ref.notifier(commentDraftProvider(pictureId)).change({ replyTo: { commentId, name } });
  // The avatar and the name lead to the same page. The avatar is therefore kept out of the tab
  // order and hidden from screen readers, which would otherwise meet the same link twice; the name
  // remains as the reachable one.
  return (
    <>
      <button
        type="button"
        className={styles.avatar}
        tabIndex={-1}
        aria-hidden
        onClick={openWriter}
      >
        <AppRoundImage url={comment.avatarUrl} size={s(isReply ? 28 : 36)} />
      </button>
      <div className={styles.words}>
        <div className={styles.head}>
          <button type="button" className={styles.name} onClick={openWriter}>
            {name}
          </button>
          {date !== undefined && (
            <time className={styles.date} dateTime={date}>
              {dateTime(date, { l10n })}
            </time>
          )}
        </div>
        <p className={styles.body} {...longPress}>
          <LinkedText text={body} mentions={comment.mentions} />
        </p>
        {replyPicture && <ReplyPictureButton picture={replyPicture} />}
        <div className={styles.actions}>
          {mayReply && !isReply && !isHidden && (
            <button type="button" className={styles.action} onClick={reply}>
              {l10n.reply}
            </button>
          )}
          {mayHide && (
            <button
              type="button"
              className={styles.action}
              onClick={({ detail: tapCount }) => {
                // The second of two taps would hit the comment that has moved up meanwhile.
                if (tapCount <= 1) void hideOrShow(context, ref, comment);
              }}
            >
              {isHidden ? l10n.show : l10n.hide}
            </button>
          )}
        </div>
      </div>
    </>
  );
}
