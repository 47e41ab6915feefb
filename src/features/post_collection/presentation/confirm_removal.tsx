/*
 * Opens a two-choice dialog for a removal that the caller describes, and sends the request once
 * the person confirms. On success it closes the dialog and then lets the caller react.
 */
import type { BuildContext } from '@/router';
import type { Result } from '@/shared/domain/result';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import type { Ref } from '@/state';

interface Removal {
  readonly question: string;
  /**
   * A function rather than a promise, so that nothing is sent before the person confirms.
   */
  readonly remove: () => Promise<Result<unknown>>;
  readonly successMessage: string;
  readonly onRemoved?: () => void;
}

/** Asks before something is removed. The dialog stays open when the request fails. */
export function confirmRemoval(context: BuildContext, ref: Ref, removal: Removal): void {
  const { question, remove, successMessage, onRemoved } = removal;
  const confirm = (dialog: BuildContext) =>
    appAsyncAction(dialog, ref, remove(), {
      successMessage,
      // The dialog goes first, so that onRemoved can close the page beneath it or navigate without
      // the dialog in the way.
      onSuccess() {
        dialog.close();
        onRemoved?.();
      },
    });
  showAppDialog(context, (dialog) => (
    <AppTwoChoiceDialog title={question} isDestructive onConfirm={() => confirm(dialog)} />
  ));
}
