import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { hapticImpact } from '@/platform/haptics';
import type { BuildContext } from '@/router';
import { whenMade } from '@/shared/network/make_once';
import { mayResetEdit } from '@/shared/presentation/dialogs/edit_reset_alert_dialog';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import type { GeneratedImage } from '../../domain/generated_image';
import { generatedPictureProvider } from '../../state/generated_picture';
import { drawTips } from '../../state/tips';
import { requestUpscale } from '../data/upscale_requests';

/** Requests an upscale, and returns whether the service has accepted it. Not optimistic. */
export async function upscaleStart(
  context: BuildContext,
  ref: Ref,
  picture: GeneratedImage,
): Promise<boolean> {
  // The service upscales the picture without its edits.
  if (picture.isEdit && !(await mayResetEdit(context))) return false;
  ref.read(amplitudeServiceProvider).logEvent('startUpscale');
  hapticImpact('medium');
  drawTips(ref);
  const heldTickets = ref.read(asyncDiamondProvider).value?.hasTicketCount ?? 0;
  const outcome = await requestUpscale(ref, picture.pictureId, heldTickets);
  whenMade(outcome, (answer) => {
    if (answer !== 'accepted') return;
    ref.invalidate(asyncDiamondProvider);
    const notifier = ref.notifier(generatedPictureProvider(picture.pictureId));
    // A card can show a picture that was never opened.
    notifier.open({ kind: 'generated', picture });
    notifier.startUpScaling();
  });
  return (await orErrorScreen(context, outcome)) === 'accepted';
}
