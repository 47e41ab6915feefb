import { isReviewAvailable, requestReview } from '@/platform/review';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { recordFailure } from '@/shared/services/record_failure';
import type { Ref } from '@/state';

/** Stores the number of the device's next post. */
const counterKey = 'postCounter';
const postsBetweenReviews = 50;

/** Counts a post. Asks for a review after the device's first one, and then after every fiftieth. */
export function countPost(ref: Ref): void {
  const preferences = ref.read(preferenceProvider);
  const number = preferences.getInt(counterKey) ?? 1;
  void preferences.set(counterKey, number + 1);
  if ((number - 1) % postsBetweenReviews !== 0 || !isReviewAvailable()) return;
  requestReview().catch((error) => recordFailure(ref, error));
  ref.read(amplitudeServiceProvider).logEvent('reviewApp');
}
