/*
 * Shows the comments of one post, or a notice in their place when comments are closed or there are
 * none yet. It splits the loaded data into visible and hidden comments and hands both to
 * CommentThreads with the same shared props. The hidden ones come last, behind a button that
 * reveals them.
 */
import { ChatCircleSlashIcon } from '@phosphor-icons/react/dist/csr/ChatCircleSlash';
import { EyeSlashIcon } from '@phosphor-icons/react/dist/csr/EyeSlash';
import { useState } from 'react';
import { useMyUsername } from '@/features/profile/presentation/use_my_username';
import type { BuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { EmptyNotice } from '@/shared/presentation/lists/empty_notice';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { areCommentsClosed, type CommentData, mayComment } from '../../domain/comment';
import styles from './comment_list_view.module.css';
import { CommentThreads } from './comment_threads';

interface Props {
  readonly data: CommentData;
  readonly page: BuildContext;
  readonly writtenId: number | undefined;
}

export function CommentListView({ data, ...rest }: Props) {
  const l10n = useL10n();
  const myUsername = useMyUsername();
  // Kept in this component, so the hidden section is collapsed again after a remount.
  const [hiddenCollapsed, setHiddenCollapsed] = useState(true);
  if (areCommentsClosed(data)) {
    return (
      <div className={styles.closed}>
        <EmptyNotice icon={<ChatCircleSlashIcon />} text={l10n.commentClosed} />
      </div>
    );
  }
  // Hidden comments count here too. If the only comment is hidden, the list holds just the reveal
  // button and not this notice.
  if (data.comments.length === 0) {
    return (
      <div className={styles.empty}>
        <p className={styles.emptyTitle}>{l10n.noComment}</p>
        <p className={styles.emptyText}>{l10n.letsComment}</p>
      </div>
    );
  }

  // Both sections get the same rights: replying depends on the comment data, hiding on whether the
  // viewer owns the picture.
  const shared = { ...rest, myUsername, mayReply: mayComment(data), mayHide: data.isPictureOwner };
  const hidden = data.comments.filter(({ isHidden }) => isHidden);
  return (
    <ScrollArea className={styles.area}>
      <CommentThreads {...shared} comments={data.comments.filter(({ isHidden }) => !isHidden)} />
      {hidden.length > 0 &&
        (hiddenCollapsed ? (
          <button type="button" className={styles.reveal} onClick={() => setHiddenCollapsed(false)}>
            <EyeSlashIcon />
            {l10n.seeHiddenComments}
          </button>
        ) : (
          <>
            <h3 className={styles.hiddenTitle}>{l10n.hideByYou}</h3>
            <CommentThreads {...shared} comments={hidden} />
          </>
        ))}
    </ScrollArea>
  );
}
