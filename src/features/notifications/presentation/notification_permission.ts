import type { BuildContext } from '@/router';
import { RouteContainer } from '@/router/routes';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { pushProvider } from '@/shared/services/device_providers';
import { recordFailure } from '@/shared/services/record_failure';
import { provider, type Ref } from '@/state';
import { postDeviceToken } from '../data/post_device_token';

const registrationProvider = provider(() => ({ isDone: false }), {
  name: 'pushTokenRegistrationProvider',
  keepAlive: true,
});

/** Whether to ask the user for permission. If that isn't needed, registers the device at once. */
export async function shouldRequestNotification(context: BuildContext, ref: Ref): Promise<boolean> {
  const push = ref.read(pushProvider);
  if (await push.needsPermission()) return true;

  const token = await push.token();
  if (token === undefined) return false;
  const registration = ref.read(registrationProvider);
  if (context.mounted && !registration.isDone) {
    await orErrorScreen(context, postDeviceToken(ref, token));
    registration.isDone = true;
  }
  settleQuestion(ref);
  return false;
}

interface RequestOptions {
  /** Passed on to the tab shell. */
  readonly isLaunch: boolean;
  /** False stays on the calling screen. */
  readonly navigate: boolean;
}

export async function requestNotificationPermission(
  context: BuildContext,
  ref: Ref,
  { isLaunch, navigate }: RequestOptions,
): Promise<void> {
  const push = ref.read(pushProvider);
  const answer = await push.requestPermission();
  const analytics = ref.read(amplitudeServiceProvider);
  if (answer === 'denied') analytics.logEvent('notificationPermission', { Status: 'Denied' });
  if (answer === 'granted') {
    analytics.logEvent('notificationPermission', { Status: 'Authorized' });
    // If push messaging fails, the user continues without it.
    const record = (error: unknown) => recordFailure(ref, error);
    const token = await push.token().catch(record);
    if (context.mounted && token) orErrorScreen(context, postDeviceToken(ref, token)).catch(record);
    settleQuestion(ref);
  }
  if (context.mounted && navigate) await context.router.replaceAll([RouteContainer({ isLaunch })]);
}

function settleQuestion(ref: Ref): void {
  ref.notifier(appBoolPreferenceProvider('alreadyShownNotificationPermissionDialog')).update(true);
}
