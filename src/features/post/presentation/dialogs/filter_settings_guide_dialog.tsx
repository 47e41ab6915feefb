import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';

/** Says where to change the filter that hides a post. */
export function FilterSettingsGuideDialog() {
  const l10n = useL10n();
  return (
    <AppOneChoiceDialog
      title={l10n.filterSettingsGuideDialogTitle}
      content={l10n.filterSettingsGuideDialogBody}
      buttonText="OK"
    />
  );
}
