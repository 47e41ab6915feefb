/*
 * Renders the button for making another picture and carries out the way back to the generation
 * screen. A press first settles the edits. Then it either goes back at once or asks in a dialog,
 * depending on a stored preference that the confirmation switches off.
 */
import { ArrowClockwiseIcon } from '@phosphor-icons/react/dist/csr/ArrowClockwise';
import { type BuildContext, type RouteName, useBuildContext } from '@/router';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { mayLeaveEdits } from '@/shared/presentation/dialogs/edit_reset_alert_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { s } from '@/shared/themes/scale';
import type { Ref } from '@/state';
import { useProviderRef } from '@/state/react';

/**
 * Created once for the module, so that reading and updating it in `remake` concern the same
 * preference.
 */
const shouldShowConfirmRemakeDialogProvider = appBoolPreferenceProvider(
  'shouldShowConfirmRemakeDialog',
);

/** Goes back to the generation screen, which still has all its settings. */
export function RemakeButton({ sourceRouteName }: { readonly sourceRouteName: RouteName }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  return (
    <AppOutlinedButton
      text={l10n.makeAnother}
      icon={<ArrowClockwiseIcon size={18} weight="bold" />}
      isIconLeading={true}
      width="100%"
      height={s(48)}
      onPressed={() => void remake(context, ref, sourceRouteName)}
    />
  );
}

/** Says that the picture isn't lost, until the user has confirmed that once. */
async function remake(context: BuildContext, ref: Ref, sourceRouteName: RouteName): Promise<void> {
  // Comes before the other dialog, so a user who keeps the edits is asked nothing more and stays
  // here.
  if (!(await mayLeaveEdits(context))) return;
  const goBack = () => context.endRoad(sourceRouteName);
  if (!ref.read(shouldShowConfirmRemakeDialogProvider)) {
    goBack();
    return;
  }
  showAppDialog(context, (dialog) => (
    <AppTwoChoiceDialog
      title={dialog.l10n.titleConfirmRegenerate}
      message={dialog.l10n.descriptionConfirmRegenerate}
      onConfirm={() => {
        // Written only on confirmation: dismissing the dialog leaves the preference as it is, and
        // the next press asks again. The dialog is closed before the road ends, and `goBack` uses
        // the context of the page, not that of the dialog.
        ref.notifier(shouldShowConfirmRemakeDialogProvider).update(false);
        dialog.close();
        goBack();
      }}
    />
  ));
}
