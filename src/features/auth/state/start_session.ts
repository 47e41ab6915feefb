import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { removePersonalTexts } from '@/shared/config/personal_texts';
import { l10nProvider } from '@/shared/l10n/l10n_provider';
import { type AppCredential, saveToken } from '@/shared/network/session';
import { clearAllBadges } from '@/shared/services/app_badge_counter';
import { deviceIdManagerProvider } from '@/shared/services/device_id_manager';
import type { Ref } from '@/state';
import { signUpProcess, signUpSteps, storedSignUpStep } from './sign_up_step';

interface SignedIn {
  readonly tokens: AppCredential;
  /** Absent if the person doesn't share it. */
  readonly email: string | undefined;
  readonly isNewAccount: boolean;
}

/**
 * Stores the result of a sign-in, and returns whether the account still needs a birthday. That
 * stays so until the birthday is registered, even after further sign-ins. The step is stored before
 * the session, so that a restart never finds the session without it.
 */
export async function startSession(
  ref: Ref,
  { tokens, email, isNewAccount }: SignedIn,
): Promise<{ readonly isBirthdayPending: boolean }> {
  const isBirthdayPending = isNewAccount || owesBirthday(ref, email);
  await signUpProcess(ref, isBirthdayPending ? signUpSteps.birthdayPending : signUpSteps.finished);
  await saveToken(ref, tokens.refresh, tokens.access);
  // Other browser tabs restart when the address changes, and must find the new session then.
  await (email === undefined
    ? AuthPrefsDataSource.removeEmail(ref)
    : AuthPrefsDataSource.saveEmail(ref, email));
  await removePersonalTexts(ref);
  clearAllBadges(ref);
  ref.personComes({ isNewAccount: isBirthdayPending });
  void ref.read(deviceIdManagerProvider).registerDeviceId(ref.read(l10nProvider).localeName);
  return { isBirthdayPending };
}

function owesBirthday(ref: Ref, email = 'null'): boolean {
  const step = storedSignUpStep(ref);
  const isUnfinished = step === signUpSteps.codeAccepted || step === signUpSteps.birthdayPending;
  return isUnfinished && AuthPrefsDataSource.getEmail(ref).toLowerCase() === email.toLowerCase();
}
