import { HoldingDiamonds } from '@/features/diamond_and_ticket/presentation/holding_diamonds';
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { type BuildContext, useBuildContext } from '@/router';
import { PreviewPictureRoute } from '@/router/routes';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { useL10n } from '@/shared/l10n/use_l10n';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { AppCheckboxText } from '@/shared/presentation/fields/app_checkbox_text';
import { GuideDialog } from '@/shared/presentation/layout/app_headline';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { s } from '@/shared/themes/scale';
import type { Ref } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import type { GeneratedImage } from '../../domain/generated_image';
import { UpscaleButton } from './upscale_button';
import styles from './upscale_from_history.module.css';
import { upscaleStart } from './upscale_start';

const shouldShowUpscaleDialogProvider = appBoolPreferenceProvider('shouldShowUpscaleDialog');

/**
 * Upscales a picture of a list and opens the waiting view. Asks first, unless that is turned off.
 */
export async function upscaleFromHistory(
  context: BuildContext,
  ref: Ref,
  picture: GeneratedImage,
): Promise<void> {
  if (ref.read(shouldShowUpscaleDialogProvider)) {
    showAppDialog(context, () => <UpscaleDialog screen={context} picture={picture} />);
    return;
  }
  if (ref.read(asyncDiamondProvider).value === undefined) return;
  if (await upscaleStart(context, ref, picture)) openWait(context, ref, picture);
}

function openWait(context: BuildContext, ref: Ref, picture: GeneratedImage): void {
  if (!context.isCurrent) {
    showToast(context, ref, context.l10n.upScaling);
    return;
  }
  const route = PreviewPictureRoute({
    dto: picture,
    initialState: {
      kind: 'upScaling',
      picture: { ...picture, upScaleStatus: 'upScaleInProgress' },
    },
    isHistory: true,
    sourceRouteName: undefined,
  });
  void context.push(route);
}

interface Props {
  readonly screen: BuildContext;
  readonly picture: GeneratedImage;
}

function UpscaleDialog({ screen, picture }: Props) {
  const l10n = useL10n();
  const dialog = useBuildContext();
  const ref = useProviderRef();
  const isShownAgain = useWatch(shouldShowUpscaleDialogProvider);
  const start = async () => {
    const isStarted = await upscaleStart(screen, ref, picture);
    dialog.close();
    if (isStarted) openWait(screen, ref, picture);
  };
  return (
    <GuideDialog title={l10n.upscale}>
      <div className={styles.offer}>
        <p className={styles.explanation}>{l10n.upscaleDialogExplanation}</p>
        <AppCheckboxText
          text={l10n.doNotShowDialogAgain}
          value={!isShownAgain}
          onChanged={(isChecked) =>
            ref.notifier(shouldShowUpscaleDialogProvider).update(!isChecked)
          }
          activeColor="var(--primary)"
          fontSize={s(12)}
        />
        <UpscaleButton picture={picture} height={s(36)} onStart={start} />
        <HoldingDiamonds horizontalPadding={0} showTicket />
      </div>
    </GuideDialog>
  );
}
