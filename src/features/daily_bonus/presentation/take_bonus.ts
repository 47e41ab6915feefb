/*
 * Ends the onboarding flag and marks the balance as outdated, so that the granted gifts show up;
 * then refreshes the timeline posts at launch, or drops the profiles in the other case.
 */
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { timelinePostsProvider } from '@/features/post/state/home_feeds';
import { forgetProfiles } from '@/features/profile/state/accounts';
import { shouldShowOnboardingProvider } from '@/shared/config/one_time_flags';
import type { Ref } from '@/state';

/** What every bonus dialog does when its gifts are taken. */
export function takeBonus(ref: Ref, isLaunch: boolean): void {
  ref.notifier(shouldShowOnboardingProvider).update(false);
  ref.invalidate(asyncDiamondProvider);
  if (isLaunch) ref.invalidate(timelinePostsProvider);
  else forgetProfiles(ref);
}
