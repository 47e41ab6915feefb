import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { hapticImpact } from '@/platform/haptics';
import type { BuildContext } from '@/router';
import { RequestsInFlight } from '@/shared/network/requests_in_flight';
import { mayResetEdit } from '@/shared/presentation/dialogs/edit_reset_alert_dialog';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { provider, type Ref } from '@/state';
import type { GeneratedImage } from '../../domain/generated_image';
import { generatedPictureProvider } from '../../state/generated_picture';
import { drawTips } from '../../state/tips';
import { requestUpscale } from '../data/upscale_requests';

/** By picture id. A card and a screen can both request the same. */
const ordersInFlightProvider = provider(() => new RequestsInFlight(), {
  name: 'ordersInFlightProvider',
  keepAlive: true,
});

/** Requests an upscale, and returns whether the service has accepted it. Not optimistic. */
export async function upscaleStart(
  context: BuildContext,
  ref: Ref,
  picture: GeneratedImage,
): Promise<boolean> {
  // The service upscales the picture without its edits.
  if (picture.isEdit && !(await mayResetEdit(context))) return false;
  const orders = ref.read(ordersInFlightProvider);
  return (await orders.sendOrDrop(picture.pictureId, () => order(context, ref, picture))) ?? false;
}

async function order(context: BuildContext, ref: Ref, picture: GeneratedImage): Promise<boolean> {
  ref.read(amplitudeServiceProvider).logEvent('startUpscale');
  hapticImpact('medium');
  drawTips(ref);
  const heldTickets = ref.read(asyncDiamondProvider).value?.hasTicketCount ?? 0;
  const answer = await orErrorScreen(context, requestUpscale(ref, picture.pictureId, heldTickets));
  if (answer !== 'accepted') return false;

  ref.invalidate(asyncDiamondProvider);
  const notifier = ref.notifier(generatedPictureProvider(picture.pictureId));
  // A card can show a picture that was never opened.
  notifier.open({ kind: 'generated', picture });
  notifier.startUpScaling();
  return true;
}
