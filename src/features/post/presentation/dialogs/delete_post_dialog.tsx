import type { BuildContext } from '@/router';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { requestPostDeletion } from '../../data/request_post_deletion';
import { onDeletePostStreamProvider } from '../../state/post_bus';

/** Asks for confirmation, deletes the post, and closes the pages that led to it. */
export function showDeletePostDialog(context: BuildContext, ref: Ref, pictureId: string): void {
  const confirm = async (dialog: BuildContext) => {
    await deletePicture(dialog, ref, pictureId);
    if (dialog.mounted) dialog.close();
    else showToast(context, ref, context.l10n.deletedPost);
    // If the person's own page isn't in the stack, this stops at the first page.
    if (context.isCurrent) context.router.popUntil(({ name }) => name === 'MyProfileRoute');
  };
  showAppDialog(context, (dialog) => (
    <AppTwoChoiceDialog
      title={dialog.l10n.deletePost}
      isDestructive
      onConfirm={() => confirm(dialog)}
    />
  ));
}

/** Throws when the post was not deleted. */
async function deletePicture(context: BuildContext, ref: Ref, pictureId: string): Promise<void> {
  await orErrorScreen(context, requestPostDeletion(ref, pictureId));
  ref.read(onDeletePostStreamProvider).emit(pictureId);
}
