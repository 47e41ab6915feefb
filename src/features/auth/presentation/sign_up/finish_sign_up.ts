import { refreshAvatarCounts } from '@/features/character_generate/presentation/limits/get_avatar_counts';
import {
  i2cBaseImageS3Provider,
  isFirstDesignDueProvider,
} from '@/features/character_generate/state/held_design';
import { registerHeldDesign } from '@/features/character_generate/state/register_held_design';
import { loadedProfile } from '@/features/profile/state/my_profile';
import type { BuildContext } from '@/router';
import { OnboardingRoute } from '@/router/routes';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { isSessionOver } from '@/shared/network/network_exception';
import { refreshTokenCheck } from '@/shared/network/session';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { trackBirthdayRegistered } from '@/shared/services/analytics/track';
import { delay, patience } from '@/shared/utils/delay';
import type { Ref } from '@/state';
import { BegunSignUps } from '../../data/begun_sign_ups';
import { postBirthday } from '../../data/sign_up_requests';
import { isLaunchProvider } from '../../state/sign_up_state';
import { signUpProcess, signUpSteps } from '../../state/sign_up_step';
import { navigateAfterAuth } from '../navigate_after_auth';

/** Registers the birthday and the character designed as a guest, and opens the client. */
export async function finishSignUp(context: BuildContext, ref: Ref, birthday: Date): Promise<void> {
  const isRegistered = await registerBirthday(context, ref, birthday);
  if (!isRegistered) {
    // The session has expired. After another sign-in, the person gets here again.
    if (context.mounted) await context.router.replaceAll([OnboardingRoute]);
    return;
  }
  // A character from a picture comes later in any case, and nobody waits longer for a designed one.
  const isFromPicture = ref.read(i2cBaseImageS3Provider) !== undefined;
  const character = createFirstCharacter(context, ref);
  if (!isFromPicture) await Promise.race([character, delay(patience)]);
  await signUpProcess(ref, signUpSteps.finished);
  ref.notifier(isLaunchProvider).set(true);
  if (context.mounted) await navigateAfterAuth(context, ref, { isLaunch: true });
}

/** Whoever gets none is offered the design screen after the launch, unless it turns out later. */
async function createFirstCharacter(context: BuildContext, ref: Ref): Promise<void> {
  const result = await registerHeldDesign(ref);
  if (result?.ok || result?.error.code === 'inDoubt') return;
  ref.notifier(isFirstDesignDueProvider).set(true);
  if (result) showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
}

/** False if the session has expired. */
async function registerBirthday(context: BuildContext, ref: Ref, birthday: Date): Promise<boolean> {
  try {
    const profile = await loadedProfile(ref);
    const outcome = await postBirthday(ref, profile, birthday);
    if (isSessionOver(outcome)) return false;
    await orErrorScreen(context, outcome);
  } catch (error) {
    if ((await refreshTokenCheck(ref)) === 1) return false;
    throw error;
  }
  trackBirthdayRegistered(ref);
  refreshAvatarCounts(context, ref);
  await BegunSignUps.remove(ref, AuthPrefsDataSource.getEmail(ref));
  await signUpProcess(ref, signUpSteps.birthdayRegistered);
  return true;
}
