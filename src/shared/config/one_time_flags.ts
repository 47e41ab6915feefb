import { appBoolPreferenceProvider } from './app_bool_preference';

/** What a user of this installation has been shown once; nothing shows it again. */
export const shouldShowOnboardingProvider = appBoolPreferenceProvider('shouldShowOnboarding');
export const shouldShowChatOnboardingProvider = appBoolPreferenceProvider(
  'shouldShowChatOnboarding',
);
export const hasSeenResourceRecoveryProvider = appBoolPreferenceProvider('hasSeenResourceRecovery');
