/*
 * Sends a quest event to analytics with its kind and target as strings, such as `MissionType.post`
 * and `5`.
 */
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import type { Mission } from '../domain/mission';

export function logMissionEvent(
  ref: Ref,
  event: 'questAchieved' | 'questRewardReceive',
  { missionType, targetTimes }: Mission,
): void {
  ref.read(amplitudeServiceProvider).logEvent(event, {
    MissionType: `MissionType.${missionType}`,
    TargetTimes: String(targetTimes),
  });
}
