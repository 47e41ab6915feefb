import { postDeviceToken } from '@/features/notifications/data/post_device_token';
import type { BuildContext } from '@/router';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { pushProvider } from '@/shared/services/device_providers';
import type { Ref } from '@/state';

/** What the Create tab does once after each sign-in: it registers the device for push messages. */
export async function initializeAppPermissions(context: BuildContext, ref: Ref): Promise<void> {
  const token = await ref.read(pushProvider).token();
  if (!context.mounted || token === undefined) return;
  await orErrorScreen(context, postDeviceToken(ref, token));
}
