/*
 * Asks for confirmation in a dialog and, on a yes, removes the link to X through appAsyncAction.
 */
import type { BuildContext } from '@/router';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import type { Ref } from '@/state';
import { disconnectX } from '../state/x_link';

export async function askAndDisconnectX(context: BuildContext, ref: Ref): Promise<void> {
  const question = showAppDialog<boolean>(context, (dialog) => (
    <AppTwoChoiceDialog
      title={dialog.l10n.confirmDisconnect}
      confirmText={dialog.l10n.disconnect}
      isDestructive
      onConfirm={() => dialog.close(true)}
    />
  ));
  // Closing the dialog without confirming gives no true, so the function ends before disconnectX
  // is called and no request is sent.
  if (!(await question.closed)) return;
  await appAsyncAction(context, ref, disconnectX(ref));
}
