import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';

interface Props {
  /** Shown when there is no sensitive word to name; about a text by default. */
  readonly message?: string;
  readonly ngWord?: string | undefined;
  /** The text before the sensitive word. */
  readonly sensitiveDialogText?: string | undefined;
  /** Lets the user continue anyway: the dialog then closes with true. */
  readonly canProceed?: boolean;
}

/** Says that a text or a picture is sensitive. */
export function NSFWDialog({ message, ngWord, sensitiveDialogText, canProceed = false }: Props) {
  const l10n = useL10n();
  const dialog = useBuildContext();
  const lead = sensitiveDialogText ?? (canProceed ? l10n.sensitiveTextBeforePost : l10n.nsfwText);
  const text = ngWord === undefined ? (message ?? l10n.nsfwText) : lead + ngWord;

  if (!canProceed) {
    return <AppOneChoiceDialog title={`${l10n.sensitive}✋`} content={text} buttonText="OK" />;
  }
  return (
    <AppTwoChoiceDialog
      title={`${l10n.sensitive}⚠️`}
      message={`${text}\n\n${l10n.proceedQuestion}`}
      onConfirm={() => dialog.close(true)}
      onCancel={() => dialog.close(false)}
    />
  );
}
