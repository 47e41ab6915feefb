import type { Preferences } from '@/platform/preferences';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { type Ref, stateProvider } from '@/state';

const storedKey = 'signup';

/** The progress of the sign-up on this device. The numbers are stored. */
export const signUpSteps = {
  finished: 0,
  signedOut: 1,
  codePending: 2,
  codeAccepted: -2,
  birthdayPending: 3,
  birthdayRegistered: 4,
} as const;

/** The step that the sign-up screen shows. */
export const signUpProcessProvider = stateProvider<number>(() => signUpSteps.signedOut, {
  name: 'signUpProcessProvider',
  keepAlive: true,
});

/** Only stores the step. `signUpProcessProvider` follows when `getSignupProcess` is called. */
export function signUpProcess(ref: Ref, step: number): Promise<void> {
  return ref.read(preferenceProvider).set(storedKey, step);
}

export function storedSignUpStep(ref: Ref): number | undefined {
  return ref.read(preferenceProvider).getInt(storedKey);
}

/** Whether somebody has signed in on this device, even if they have left since. */
export function hasHadSession(preferences: Preferences): boolean {
  const { codePending, codeAccepted } = signUpSteps;
  const step = preferences.getInt(storedKey) ?? codePending;
  return step !== codePending && step !== codeAccepted;
}

/** Returns nothing: loads the stored step into `signUpProcessProvider`. */
export function getSignupProcess(ref: Ref): void {
  const step = storedSignUpStep(ref);
  if (step !== undefined) ref.notifier(signUpProcessProvider).set(step);
}
