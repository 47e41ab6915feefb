import { useL10n } from '@/shared/l10n/use_l10n';
import type { Action } from '../buttons/use_busy_action';
import { AppTwoChoiceDialog } from './app_two_choice_dialog';

/** Asks before discarding the edits of a picture. The action must close the dialog itself. */
export function EditResetAlertDialog({ onConfirm }: { readonly onConfirm: Action }) {
  return <AppTwoChoiceDialog title={useL10n().editResetAlert} onConfirm={onConfirm} />;
}
