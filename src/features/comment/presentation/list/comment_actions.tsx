/*
 * Carries out the actions on a single comment: hiding or showing it, deleting it, reporting it or
 * blocking its writer. Hiding and deleting go to the comments notifier of the post that the
 * comment names in `pictureId`. Dialogs and menus open on the context of the sheet, while blocking
 * runs on that of the page, which remains when the sheet closes.
 */
import { FlagIcon } from '@phosphor-icons/react/dist/csr/Flag';
import { ProhibitIcon } from '@phosphor-icons/react/dist/csr/Prohibit';
import { blockFromMenu } from '@/features/profile/presentation/user_block';
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import type { BuildContext } from '@/router';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { ContentReportDialog } from '@/shared/presentation/dialogs/content_report_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import {
  type AppBottomSheetItem,
  showAppListBottomSheet,
} from '@/shared/presentation/sheets/show_app_list_bottom_sheet';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import type { Comment } from '../../domain/comment';
import { postCommentsProvider } from '../../state/post_comments';

/**
 * Keyed by the outcomes of `hideChange`, so `hideOrShow` needs no branches. The `as const` keeps
 * each `text` a literal, which lets it serve as a typed key of `l10n`.
 */
const hideToasts = {
  hide: { text: 'doHide', type: 'success' },
  show: { text: 'doShow', type: 'success' },
  error: { text: 'messageNetworkError', type: 'error' },
  noParentComment: { text: 'commentHidden', type: 'error' },
} as const;

/**
 * In milliseconds, counted from the tap on the block entry.
 */
const sheetClosesAfter = 200;

/**
 * The toast waits for the outcome, because the same action can end in hiding, showing or one of
 * two errors.
 */
export async function hideOrShow(context: BuildContext, ref: Ref, comment: Comment): Promise<void> {
  const outcome = await ref.notifier(postCommentsProvider(comment.pictureId)).hideChange(comment);
  const { text, type } = hideToasts[outcome];
  showToast(context, ref, context.l10n[text], { type });
}

/** The dialog closes at once; the comment disappears when the backend has deleted it. */
export function showDeleteCommentDialog(context: BuildContext, ref: Ref, comment: Comment): void {
  // The notifier is taken from the outer `ref` and the comment's own post, so the deletion doesn't
  // depend on the dialog that has just been closed.
  const confirm = (dialog: BuildContext) => {
    dialog.close();
    const comments = ref.notifier(postCommentsProvider(comment.pictureId));
    return appAsyncAction(dialog, ref, comments.deleteComment(comment));
  };
  showAppDialog(context, (dialog) => (
    <AppTwoChoiceDialog
      title={dialog.l10n.deleteComment}
      isDestructive
      onConfirm={() => confirm(dialog)}
    />
  ));
}

/** The menu of somebody else's comment. */
export function showCommentMenuBottomSheet(
  { sheet, page }: { readonly sheet: BuildContext; readonly page: BuildContext },
  ref: Ref,
  { pictureId, commentId, username }: Comment,
): void {
  // The reporter's name is read when the entry is tapped, not when the menu opens, so a profile
  // loaded in between is still used.
  const report = () => {
    const reporter = ref.read(myProfileNotifierProvider).username;
    showAppDialog(sheet, () => (
      <ContentReportDialog type="comment" {...{ pictureId, commentId, username, reporter }} />
    ));
  };
  // The sheet may be closed before the answer arrives, so the block uses the page's context.
  const block = () => {
    void blockFromMenu(page, ref, username);
    setTimeout(() => {
      // Checked after the delay, so that input begun in the meantime counts as well. Closing the
      // last sheet of a post discards its draft, which is why a touched form keeps the sheet open.
      if (!sheet.form.isTouched) sheet.close();
    }, sheetClosesAfter);
  };
  // Reporting needs no user name and is offered for each comment; blocking is added below only
  // where there is somebody to block.
  const rows: AppBottomSheetItem[] = [
    { icon: <FlagIcon />, label: sheet.l10n.report, onTap: report },
  ];
  // A deleted account has no user name, and can't be blocked.
  if (username !== '') {
    rows.push({
      icon: <ProhibitIcon />,
      label: sheet.l10n.block,
      onTap: block,
      color: 'var(--red)',
    });
  }
  showAppListBottomSheet(sheet, rows);
}
