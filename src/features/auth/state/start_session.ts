import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { removePersonalTexts } from '@/shared/config/personal_texts';
import { l10nProvider } from '@/shared/l10n/l10n_provider';
import { saveToken } from '@/shared/network/session';
import { clearAllBadges } from '@/shared/services/app_badge_counter';
import { deviceIdManagerProvider } from '@/shared/services/device_id_manager';
import type { Ref } from '@/state';
import type { NewSession } from '../data/sign_in_requests';
import { signUpProcess, signUpSteps } from './sign_up_step';

export interface SignedIn extends NewSession {
  /** Absent if the person doesn't share it. */
  readonly email: string | undefined;
}

/**
 * Stores the result of a sign-in. The step is stored before the session, so that a restart never
 * finds the session without it.
 */
export async function startSession(
  ref: Ref,
  { tokens, email, owesBirthday }: SignedIn,
): Promise<void> {
  await signUpProcess(ref, owesBirthday ? signUpSteps.birthdayPending : signUpSteps.finished);
  await saveToken(ref, tokens.refresh, tokens.access);
  // Other browser tabs restart when the address changes, and must find the new session then.
  await (email === undefined
    ? AuthPrefsDataSource.removeEmail(ref)
    : AuthPrefsDataSource.saveEmail(ref, email));
  await removePersonalTexts(ref);
  clearAllBadges(ref);
  ref.personComes({ isNewAccount: owesBirthday });
  void ref.read(deviceIdManagerProvider).registerDeviceId(ref.read(l10nProvider).localeName);
}
