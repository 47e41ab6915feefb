import type { BuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { Action } from '../buttons/use_busy_action';
import { AppTwoChoiceDialog } from './app_two_choice_dialog';
import { showAppDialog } from './show_app_dialog';

/** Asks before discarding the edits of a picture. The action must close the dialog itself. */
export function EditResetAlertDialog({ onConfirm }: { readonly onConfirm: Action }) {
  return <AppTwoChoiceDialog title={useL10n().editResetAlert} onConfirm={onConfirm} />;
}

/** Whether the user agrees that edits are thrown away. */
export async function mayResetEdit(context: BuildContext): Promise<boolean> {
  const question = showAppDialog<boolean>(context, (dialog) => (
    <EditResetAlertDialog onConfirm={() => dialog.close(true)} />
  ));
  return (await question.closed) === true;
}
