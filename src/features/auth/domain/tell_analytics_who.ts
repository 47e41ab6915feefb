import { optionalUuid } from '@/features/profile/data/profile_requests';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';

/** Identifies a new account to analytics, as soon as it has a session. */
export async function tellAnalyticsWho(ref: Ref): Promise<void> {
  const uuid = await optionalUuid(ref);
  if (uuid === undefined) return;
  ref.read(amplitudeServiceProvider).setUserProperty('uuid', uuid.replaceAll('-', ''));
}
