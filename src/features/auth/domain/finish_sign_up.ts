import { loadedProfile } from '@/features/profile/state/my_profile';
import type { BuildContext } from '@/router';
import { OnboardingRoute } from '@/router/routes';
import { refreshTokenCheck } from '@/shared/network/direct_request';
import type { Ref } from '@/state';
import { isLaunchProvider } from '../state/sign_up_state';
import { signUpProcess, signUpSteps } from '../state/sign_up_step';
import { navigateAfterAuth } from './navigate_after_auth';
import { postBirthday } from './post_birthday';

/** Registers the birthday, which is all that a new account still owes, and opens the client. */
export async function finishSignUp(context: BuildContext, ref: Ref, birthday: Date): Promise<void> {
  if (!(await registerBirthday(context, ref, birthday))) {
    // The screen has no way back: whoever signs in again comes here again.
    if (context.mounted) await context.router.replaceAll([OnboardingRoute]);
    return;
  }
  await signUpProcess(ref, signUpSteps.finished);
  ref.notifier(isLaunchProvider).set(true);
  if (context.mounted) await navigateAfterAuth(context, ref, { isLaunch: true });
}

/** False when the session is over. */
async function registerBirthday(context: BuildContext, ref: Ref, birthday: Date): Promise<boolean> {
  try {
    return await postBirthday(context, ref, await loadedProfile(context, ref), birthday);
  } catch (error) {
    if ((await refreshTokenCheck(ref)) === 1) return false;
    throw error;
  }
}
