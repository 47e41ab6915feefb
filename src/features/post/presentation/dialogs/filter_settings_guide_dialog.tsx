import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';

/** Tells somebody whose filter keeps a post hidden where to change it. */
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
