import type { BuildContext } from '@/router';
import { AppTwoChoiceDialog } from './app_two_choice_dialog';
import { showAppDialog } from './show_app_dialog';

/** Whether the user agrees that edits are thrown away. */
export async function mayResetEdit(context: BuildContext): Promise<boolean> {
  const ask = (dialog: BuildContext) => (
    <AppTwoChoiceDialog title={dialog.l10n.editResetAlert} onConfirm={() => dialog.close(true)} />
  );
  const question = showAppDialog<boolean>(context, ask, { asksToLeave: context });
  return (await question.closed) === true;
}

/** Whether a page may close by its own way out: asks first if edits would go with it. */
export async function mayLeaveEdits(context: BuildContext): Promise<boolean> {
  return !context.form.isTouched || mayResetEdit(context);
}
