import { isReviewAvailable, requestReview } from '@/platform/review';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { recordFailure } from '@/shared/services/record_failure';
import type { Ref } from '@/state';

/** The number of this device's next post. */
const counterKey = 'postCounter';
const postsBetweenReviews = 50;

/** Notes a post. The device's first one asks for a review, and so does every fiftieth after it. */
export function countPost(ref: Ref): void {
  const preferences = ref.read(preferenceProvider);
  const number = preferences.getInt(counterKey) ?? 1;
  void preferences.set(counterKey, number + 1);
  if ((number - 1) % postsBetweenReviews !== 0 || !isReviewAvailable()) return;
  requestReview().catch((error) => recordFailure(ref, error));
  ref.read(amplitudeServiceProvider).logEvent('reviewApp');
}
