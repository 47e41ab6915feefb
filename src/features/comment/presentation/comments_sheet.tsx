/*
 * Opens the sheet with a post's comments and fills it according to the state of the comments
 * provider. `showCommentsSheet` starts a load and opens the sheet; `Comments` shows progress, an
 * error with a retry, or the `Conversation` of list and composer. The draft lives in a provider of
 * its own, so it outlasts the composer, which is unmounted during a reload. It is discarded when
 * the last open sheet of the post has closed.
 */
import { type MouseEvent, useState } from 'react';
import { type BuildContext, useForm } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppErrorContent } from '@/shared/presentation/errors/app_error_content';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { Centered } from '@/shared/presentation/layout/centered';
import { SheetHead } from '@/shared/presentation/sheets/sheet_head';
import { showAppContentBottomSheet } from '@/shared/presentation/sheets/show_app_content_bottom_sheet';
import type { Ref } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import {
  areCommentsClosed,
  type CommentData,
  isInOwnersCircle,
  mayComment,
} from '../domain/comment';
import { commentDraftProvider, openCommentSheetsProvider } from '../state/comment_draft';
import { postCommentsProvider } from '../state/post_comments';
import styles from './comments_sheet.module.css';
import { CommentComposer } from './composer/comment_composer';
import { CommentListView } from './list/comment_list_view';

export function showCommentsSheet(context: BuildContext, ref: Ref, pictureId: string): void {
  // Not awaited, so the sheet opens at once and follows the load through the provider.
  void ref.notifier(postCommentsProvider(pictureId)).loadAfresh();
  const sheet = showAppContentBottomSheet(context, context.l10n.comments, () => (
    <Comments pictureId={pictureId} page={context} />
  ));
  // The set is shared by the sheets that are open for this post, and `add` returns that same set.
  // If two are open, closing one leaves a size of 1 and keeps the draft for the other.
  const openSheets = ref.read(openCommentSheetsProvider(pictureId)).add(sheet);
  void sheet.closed.then(() => {
    openSheets.delete(sheet);
    if (openSheets.size === 0) ref.notifier(commentDraftProvider(pictureId)).discard();
  });
}

interface Props {
  readonly pictureId: string;
  /** The page below the sheet. */
  readonly page: BuildContext;
}

function Comments(props: Props) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const provider = postCommentsProvider(props.pictureId);
  const comments = useWatch(provider);
  // The field itself is not there while the comments are loaded again.
  const isWriting = useWatch(
    commentDraftProvider(props.pictureId),
    ({ text, replyTo, picture }) => text !== '' || (replyTo && picture) !== undefined,
  );
  // Text alone counts as writing. A picture counts only together with the comment it is meant to
  // answer, and a reply target by itself doesn't count.
  useForm(isWriting, false);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only keeps the focus where it is
    <div className={styles.sheet} onMouseDown={keepFocus}>
      <SheetHead title={l10n.comments} />
      {comments.kind === 'data' ? (
        <Conversation {...props} data={comments.value} />
      ) : (
        <Centered>
          {comments.kind === 'error' ? (
            <AppErrorContent.connectionError onReload={() => ref.notifier(provider).loadAfresh()} />
          ) : (
            <AppCircularProgressIndicator />
          )}
        </Centered>
      )}
    </div>
  );
}

/**
 * Below the list stands the composer, or a notice if only people in the owner's circle may
 * comment. With closed comments there is neither.
 */
function Conversation({ pictureId, page, data }: Props & { readonly data: CommentData }) {
  const l10n = useL10n();
  // Carries the id of a comment just posted from the composer to the list. It starts empty again
  // whenever a reload has replaced this component.
  const [writtenId, setWrittenId] = useState<number>();
  return (
    <>
      <div className={styles.list} tabIndex={-1} onClickCapture={takeFocus}>
        <CommentListView data={data} page={page} writtenId={writtenId} />
      </div>
      {mayComment(data) ? (
        <CommentComposer
          pictureId={pictureId}
          offersPictures={isInOwnersCircle(data)}
          onWritten={setWrittenId}
        />
      ) : (
        !areCommentsClosed(data) && <p className={styles.notice}>{l10n.onlyFollowedCanComment}</p>
      )}
    </>
  );
}

/** Losing the focus would end a reply, and lower the sheet under a finger that is still down. */
function keepFocus(event: MouseEvent): void {
  // The text area is exempt, because preventing its mouse-down would stop a click from focusing it
  // and placing the caret.
  if (!(event.target instanceof HTMLTextAreaElement)) event.preventDefault();
}

/**
 * Runs in the capture phase, before the tapped element's own click handler. Moving the focus here
 * ends the current reply first, so a tap on "Reply" can then set the new one; in the reverse order
 * the blur would clear it. If the focus is already inside the list, it stays there.
 */
function takeFocus({ currentTarget: list }: MouseEvent<HTMLElement>): void {
  if (!list.contains(document.activeElement)) list.focus({ preventScroll: true });
}
