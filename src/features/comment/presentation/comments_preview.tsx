/*
 * Watches a post's comments and derives the box from what has arrived: an excerpt of the first
 * uncovered comment, a note that comments are closed, or an invitation to write. The sheet watches
 * the same provider for the same picture id, so both work on one list.
 */
import { CaretRightIcon } from '@phosphor-icons/react/dist/csr/CaretRight';
import { LinkedText } from '@/features/post/presentation/linked_text';
import { useBuildContext } from '@/router';
import { UserRouteRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useProviderRef, useWatch } from '@/state/react';
import { areCommentsClosed, type Comment, previewedComment } from '../domain/comment';
import { postCommentsProvider } from '../state/post_comments';
import styles from './comments_preview.module.css';
import { showCommentsSheet } from './comments_sheet';

/** The first comment of a post, in a box that opens the sheet with all of them. */
export function CommentsPreview({ pictureId }: { readonly pictureId: string }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const data = useWatch(postCommentsProvider(pictureId)).value;
  // Undefined in several cases: nothing loaded yet, comments closed, or no comment that is both
  // visible and from an available account. Only the closed case gets its own text below; the
  // others show the invitation.
  const comment = data && previewedComment(data);
  return (
    <div className={styles.box}>
      <button
        type="button"
        className={styles.open}
        aria-haspopup="dialog"
        onClick={() => showCommentsSheet(context, ref, pictureId)}
      >
        {l10n.comments}
        <CaretRightIcon weight="bold" className={styles.caret} />
      </button>
      {comment ? (
        <Excerpt comment={comment} />
      ) : (
        <p className={styles.none}>
          {data && areCommentsClosed(data) ? l10n.commentClosed : l10n.letsComment}
        </p>
      )}
    </div>
  );
}

/**
 * The body is put on one line after the name. The pattern takes "\r\n" as one break, so "a\r\nb"
 * becomes "a b" with a single space. The name is a button of its own that leads to the writer's
 * page instead of the sheet.
 */
function Excerpt({ comment: { username, name, body, mentions } }: { readonly comment: Comment }) {
  const l10n = useL10n();
  const { router } = useBuildContext();
  return (
    <p className={styles.excerpt}>
      <button
        type="button"
        className={styles.name}
        onClick={() => void router.push(UserRouteRoute({ username }))}
      >
        {name || l10n.anonymous}
      </button>{' '}
      <LinkedText text={body.replace(/\r?\n/g, ' ')} mentions={mentions} />
    </p>
  );
}
