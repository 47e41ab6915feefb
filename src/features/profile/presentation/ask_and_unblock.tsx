import type { BuildContext } from '@/router';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import type { Ref } from '@/state';
import { userBlock } from './user_block';

/** The dialog stays open, with a spinner, until the request is answered. */
export function askAndUnblock(context: BuildContext, ref: Ref, username: string): void {
  showAppDialog(context, (dialog) => (
    <AppTwoChoiceDialog
      title={dialog.l10n.askUnBlock}
      confirmText={dialog.l10n.unblock}
      onConfirm={() => userBlock(context, ref, username, 'lifted').finally(() => dialog.close())}
    />
  ));
}
