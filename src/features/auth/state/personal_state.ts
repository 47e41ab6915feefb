import { loginDatesProvider } from '@/features/diamond_and_ticket/state/login_history_state';
import {
  acquiredLevelProvider,
  childScoreProvider,
  levelProvider,
  motherScoreProvider,
  rewardRemainProvider,
} from '@/features/level/state/level_state';
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import type { Provider, Ref } from '@/state';

/**
 * What belongs to the signed-in person and outlives its screens. A feature that keeps such state
 * alive names it here, so that the next person on this device doesn't find it.
 */
const personalState: readonly Provider<unknown>[] = [
  myProfileNotifierProvider,
  levelProvider,
  acquiredLevelProvider,
  rewardRemainProvider,
  childScoreProvider,
  motherScoreProvider,
  loginDatesProvider,
];

/** Called whenever one person leaves or another one comes. */
export function emptyPersonalState(ref: Ref): void {
  for (const state of personalState) ref.invalidate(state);
}
