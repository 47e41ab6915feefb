import { appBoolPreferenceProvider } from './app_bool_preference';

/** What is shown only once per installation. */
export const shouldShowOnboardingProvider = appBoolPreferenceProvider('shouldShowOnboarding');
export const shouldShowChatOnboardingProvider = appBoolPreferenceProvider(
  'shouldShowChatOnboarding',
);
export const hasSeenResourceRecoveryProvider = appBoolPreferenceProvider('hasSeenResourceRecovery');
