import { postDeviceToken } from '@/features/notifications/data/post_device_token';
import { isTrackingUndecided, requestTracking } from '@/platform/tracking';
import type { BuildContext } from '@/router';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { pushProvider } from '@/shared/services/device_providers';
import { recordFailure } from '@/shared/services/record_failure';
import { delay } from '@/shared/utils/delay';
import type { Ref } from '@/state';

/** In milliseconds. The system drops a permission request while its previous one is closing. */
const pauseBeforeQuestion = 200;

/** Runs on the Create tab, once after each sign-in. */
export async function initializeAppPermissions(context: BuildContext, ref: Ref): Promise<void> {
  // Push messages don't depend on this permission, so a failure is only reported.
  await askAboutTracking().catch((error) => recordFailure(ref, error));
  await registerPushToken(context, ref);
}

export async function registerPushToken(context: BuildContext, ref: Ref): Promise<void> {
  const token = await ref.read(pushProvider).token();
  if (!context.mounted || token === undefined) return;
  await orErrorScreen(context, postDeviceToken(ref, token));
}

async function askAboutTracking(): Promise<void> {
  if (!(await isTrackingUndecided())) return;
  await delay(pauseBeforeQuestion);
  await requestTracking();
}
