import { inShell } from '@/platform/shell';
import type { BuildContext } from '@/router';
import { RouteContainer } from '@/router/routes';
import { appBoolPreferenceProvider } from '@/shared/config/app_bool_preference';
import { whileSamePerson } from '@/shared/network/same_person';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { pushProvider } from '@/shared/services/device_providers';
import { recordFailure } from '@/shared/services/record_failure';
import { delay, patience } from '@/shared/utils/delay';
import { provider, type Ref } from '@/state';
import { postDeviceToken } from '../data/post_device_token';

const registrationProvider = provider(() => ({ isDone: false }), {
  name: 'pushTokenRegistrationProvider',
  keepAlive: true,
});

/** In milliseconds. */
const tokenLimit = 3_000;

/** Undefined if it fails or takes too long: the Create tab asks again, and reports a failure. */
function tokenInTime(ref: Ref): Promise<string | undefined> {
  const token = ref.read(pushProvider).token();
  const end = delay(tokenLimit).then(() => undefined);
  return Promise.race([token, end]).catch(() => undefined);
}

/** Whether to ask the user for permission. If that isn't needed, registers the device at once. */
export async function shouldRequestNotification(context: BuildContext, ref: Ref): Promise<boolean> {
  if (await ref.read(pushProvider).needsPermission()) return true;

  const token = await tokenInTime(ref);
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

/** Asks the user and registers the device. A late answer counts as long as the same person is there. */
async function ask(context: BuildContext, ref: Ref): Promise<void> {
  const step = whileSamePerson(ref);
  const answer = await step(ref.read(pushProvider).requestPermission());
  const analytics = ref.read(amplitudeServiceProvider);
  if (answer === 'denied') analytics.logEvent('notificationPermission', { Status: 'Denied' });
  if (answer !== 'granted') return;
  analytics.logEvent('notificationPermission', { Status: 'Authorized' });
  // If push messaging fails, the user continues without it.
  const token = await step(tokenInTime(ref));
  if (token) {
    orErrorScreen(context, postDeviceToken(ref, token)).catch((error) => recordFailure(ref, error));
  }
  settleQuestion(ref);
}

export async function requestNotificationPermission(
  context: BuildContext,
  ref: Ref,
  { isLaunch, navigate }: RequestOptions,
): Promise<void> {
  const answered = ask(context, ref);
  // A browser may ask so discreetly that nobody answers. A phone's own question can't be overlooked.
  await (inShell() ? answered : Promise.race([answered, delay(patience)]));
  if (context.mounted && navigate) await context.router.replaceAll([RouteContainer({ isLaunch })]);
}

function settleQuestion(ref: Ref): void {
  ref.notifier(appBoolPreferenceProvider('alreadyShownNotificationPermissionDialog')).update(true);
}
