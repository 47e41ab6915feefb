import { WarningIcon } from '@phosphor-icons/react/dist/csr/Warning';
import type { ReactNode } from 'react';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppDeleteDialog } from '@/shared/presentation/dialogs/app_delete_dialog';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { CameraRequestDialog } from '@/shared/presentation/dialogs/camera_request_dialog';
import { ContentReportDialog } from '@/shared/presentation/dialogs/content_report_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import type { ToastPlacement, ToastType } from '@/shared/presentation/toasts/app_toast';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { delay } from '@/shared/utils/delay';
import { useProviderRef } from '@/state/react';
import { Specimen } from '../specimen';

export const title = 'Dialogs and toasts';

const toasts: readonly (ToastPlacement & { readonly type: ToastType })[] = [
  { type: 'success' },
  { type: 'error' },
  { type: 'warning', position: 'middle' },
  { type: 'loading', position: 'bottom' },
  { type: 'ticket' },
  { type: 'diamond', height: 200 },
];

export function Section() {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const finish = (dialog: BuildContext) => async () => {
    await delay(1200);
    dialog.close();
  };
  const dialogs: Readonly<Record<string, (dialog: BuildContext) => ReactNode>> = {
    'Title alone': (dialog) => (
      <AppTwoChoiceDialog title={l10n.wantToReset} onConfirm={finish(dialog)} />
    ),
    'With a message': (dialog) => (
      <AppTwoChoiceDialog
        title={l10n.deletePost}
        message={l10n.errorOccurred}
        icon={<WarningIcon />}
        iconColor="var(--orange)"
        isDestructive
        onConfirm={finish(dialog)}
      />
    ),
    'One choice': () => (
      <AppOneChoiceDialog
        title={l10n.perfect}
        content={l10n.byContinuing}
        buttonText={l10n.close}
      />
    ),
    'One choice, long': () => (
      <AppOneChoiceDialog
        title={l10n.perfect}
        content={Array.from({ length: 40 }, () => l10n.errorOccurred).join('\n')}
        buttonText={l10n.close}
        buttonType="outlinedButton"
      />
    ),
    'A deletion': (dialog) => (
      <AppDeleteDialog
        title={l10n.deleteCharacter}
        content={l10n.deleteChatContent2}
        deleteText={l10n.delete}
        onDelete={finish(dialog)}
      />
    ),
    'Missing permission': () => (
      <CameraRequestDialog title={l10n.permissionCamera} message={l10n.requestCamera} />
    ),
    'A report': () => <ContentReportDialog type="post" pictureId={1} reporter="hana_draws" />,
  };
  return (
    <>
      <Specimen name="Dialogs">
        {Object.entries(dialogs).map(([name, build]) => (
          <AppOutlinedButton
            key={name}
            text={name}
            onPressed={() => void showAppDialog(context, build)}
          />
        ))}
      </Specimen>
      <Specimen name="Toasts">
        {toasts.map((options) => (
          <AppOutlinedButton
            key={options.type}
            text={options.type}
            onPressed={() => showToast(context, ref, l10n.copiedToClipboard, options)}
          />
        ))}
      </Specimen>
    </>
  );
}
