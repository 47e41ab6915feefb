import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';

/** Asks before the user leaves a new picture without posting it. It stays in the history. */
export function GenerateFinishDialog({ onLeave }: { readonly onLeave: () => void }) {
  const l10n = useL10n();
  const dialog = useBuildContext();
  const leave = () => {
    dialog.close();
    onLeave();
  };
  return (
    <AppTwoChoiceDialog
      title={l10n.confirmExitWithoutPosting}
      message={l10n.unpostedIllustrationsSaved}
      onConfirm={leave}
    />
  );
}
