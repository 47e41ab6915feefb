import type { BuildContext } from '@/router';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { s } from '@/shared/themes/scale';

export function showCharacterGenerateGuideDialog(context: BuildContext): void {
  showAppDialog(context, ({ l10n }) => (
    <AppOneChoiceDialog
      title={l10n.welcomeToVelmora}
      content={<p style={{ fontSize: s(12), textAlign: 'center' }}>{l10n.letsDesignFirstOC}</p>}
      buttonText="OK"
    />
  ));
}
