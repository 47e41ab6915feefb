import { shouldShowOnboardingProvider } from '@/features/auth/state/one_time_flags';
import { tabTypeProvider } from '@/features/common/state/tab_state';
import type { Ref } from '@/state';
import { asyncDiamondProvider } from '../../state/diamond_state';

/** What follows a day's bonus, whichever dialog has brought it. */
export function takeBonus(ref: Ref, isLaunch: boolean): void {
  ref.notifier(shouldShowOnboardingProvider).update(false);
  ref.invalidate(asyncDiamondProvider);
  if (isLaunch) ref.notifier(tabTypeProvider).set('generate');
}
