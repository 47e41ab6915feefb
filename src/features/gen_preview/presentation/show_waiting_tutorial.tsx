/*
 * Opens the notice about the wait and moves the history tutorial on when the user confirms it. The
 * returned handle lets the caller close the notice itself.
 */
import { historyTutorialManagerProvider } from '@/features/gen_common/history/state/history_tutorial';
import type { BuildContext, ModalHandle } from '@/router';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import type { Ref } from '@/state';

/** Says how long the wait takes, the first time. */
export function showWaitingTutorial(context: BuildContext, ref: Ref): ModalHandle<unknown> {
  const { historyTutorialWaitingScreen, gotIt } = context.l10n;
  const goOn = (dialog: BuildContext) => {
    // Only the button gets here, since neither the barrier nor going back closes the dialog. A
    // notice closed through its handle doesn't count as progress.
    ref.notifier(historyTutorialManagerProvider).incrementTutorialProgress();
    dialog.close();
  };
  return showAppDialog(
    context,
    (dialog) => (
      <AppOneChoiceDialog
        title={historyTutorialWaitingScreen}
        content={null}
        buttonText={gotIt}
        onPressed={() => goOn(dialog)}
      />
    ),
    { barrierDismissible: false, backCloses: false },
  );
}
