/*
 * Renders a list of comments and, below each, its replies. CommentThreads and Thread call each
 * other: an open thread renders its replies as another CommentThreads, while a closed one shows a
 * button. That button asks the post's notifier for the replies, and the thread opens when the
 * changed comment comes back through the props.
 */
import { useEffect, useRef } from 'react';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import { useBusyAction } from '@/shared/presentation/buttons/use_busy_action';
import { useProviderRef } from '@/state/react';
import type { Comment } from '../../domain/comment';
import { postCommentsProvider } from '../../state/post_comments';
import { CommentItem, type CommentItemProps } from './comment_item';
import styles from './comment_threads.module.css';

interface Shared extends Omit<CommentItemProps, 'comment'> {
  /** The comment that the viewer wrote last, which is scrolled into view. */
  readonly writtenId: number | undefined;
}

/** Comments, each with its replies below it. */
export function CommentThreads(props: Shared & { readonly comments: readonly Comment[] }) {
  const { comments, ...shared } = props;
  return (
    <ul>
      {comments.map((comment, position) => (
        <Thread key={comment.commentId} {...shared} comment={comment} position={position} />
      ))}
    </ul>
  );
}

function Thread(props: Shared & { readonly comment: Comment; readonly position: number }) {
  // The id is taken out of the item props, so it doesn't reach CommentItem, and is passed on by
  // hand to the nested list.
  const { comment, position, writtenId, ...item } = props;
  const element = useRef<HTMLLIElement>(null);
  const isJustWritten = comment.commentId === writtenId;
  // A reload after writing may insert other comments before it.
  const furthest = useRef(-1);
  // Starts at -1, so even position 0 scrolls. If a reload then puts two comments before it, the
  // position goes from 0 to 2 and it scrolls again. A move back up to 1 doesn't scroll.
  useEffect(() => {
    if (!isJustWritten || position <= furthest.current) return;
    furthest.current = position;
    element.current?.scrollIntoView({ block: 'nearest' });
  }, [isJustWritten, position]);

  return (
    <li ref={element}>
      <CommentItem {...item} comment={comment} />
      {comment.account === 'available' && comment.replyCount > 0 && (
        <div className={styles.replies}>
          {comment.isReplyOpen ? (
            <CommentThreads {...item} writtenId={writtenId} comments={comment.childComments} />
          ) : (
            <ViewReplies comment={comment} />
          )}
        </div>
      )}
    </li>
  );
}

function ViewReplies({ comment }: { readonly comment: Comment }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const { isBusy, run } = useBusyAction(() => {
    // The notifier is looked up at the tap, by the picture id that the comment carries.
    const comments = ref.notifier(postCommentsProvider(comment.pictureId));
    const replies = comments.getReply(comment.commentId);
    return appAsyncAction(context, ref, replies, { holds: false });
  });
  return (
    <button type="button" className={styles.view} aria-disabled={isBusy} onClick={run}>
      {l10n.displayReply(String(comment.replyCount))}
    </button>
  );
}
