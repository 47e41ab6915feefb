import type { EventProperties } from '@/platform/cloud/analytics';
import {
  appBoolPreferenceProvider,
  type BoolPreferenceKey,
} from '@/shared/config/app_bool_preference';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import type { Ref } from '@/state';
import { attributionProvider } from '../device_providers';
import { amplitudeServiceProvider } from './amplitude_service';
import { type AnalyticsEvent, eventNames } from './analytics_event';

/**
 * Logs an event to both product analytics and install attribution. Events for analytics alone go
 * straight to `amplitudeServiceProvider`.
 */
export function trackEvent(ref: Ref, event: AnalyticsEvent, properties: EventProperties): void {
  ref.read(amplitudeServiceProvider).logEvent(event, properties);
  ref.read(attributionProvider).logEvent(eventNames[event], properties);
}

export function trackBirthdayRegistered(ref: Ref): void {
  trackEvent(ref, 'birthdayRegister', {});
}

/** Flags that are set when an account has been created. */
const firstRun: Partial<Record<BoolPreferenceKey, boolean>> = {
  shouldShowOnboarding: false,
  shouldShowAvatarCreateTutorial: false,
  shouldShowSwipeTutorialKey: true,
  shouldShowGenerateTutorial: true,
  shouldShowLevelTicketTutorial: true,
  shouldShowHistoryTutorial: true,
  shouldShowQuestTutorial: true,
  hasNotPostedYet: true,
  shouldShowPostSettingsTutorial: true,
};

/** Call it when an account has just been created. `method` has the form "LoginMethod.email". */
export function trackSignUp(ref: Ref, method: string): void {
  trackEvent(ref, 'signUp', { type: method });
  for (const [key, value] of Object.entries(firstRun)) {
    ref.notifier(appBoolPreferenceProvider(key as BoolPreferenceKey)).update(value);
  }
  AuthPrefsDataSource.setShouldInitializePermissions(ref, true);
}
