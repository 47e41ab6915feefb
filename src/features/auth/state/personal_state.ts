import { unreadChatCountProvider } from '@/features/chat/state/unread_chat_count';
import { isPopupDoneProvider } from '@/features/common/state/launch_state';
import { loginDatesProvider } from '@/features/daily_bonus/state/login_history_state';
import { historyTutorialManagerProvider } from '@/features/gen_common/history/state/history_tutorial';
import { promptProvider } from '@/features/gen_common/state/prompt_state';
import { selectedCharacterProvider } from '@/features/gen_common/state/selected_character';
import { lastLevelProvider } from '@/features/level/state/level_state';
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import type { Provider, Ref } from '@/state';
import {
  birthdayFlagProvider,
  birthdayProvider,
  isLaunchProvider,
  pinPasswordProvider,
} from './sign_up_state';

/**
 * What belongs to the signed-in person and outlives its screens. A feature that keeps such state
 * alive names it here, so that the next person on this device doesn't find it.
 */
const personalState: readonly Provider<unknown>[] = [
  myProfileNotifierProvider,
  lastLevelProvider,
  loginDatesProvider,
  unreadChatCountProvider,
  selectedCharacterProvider,
  promptProvider,
  historyTutorialManagerProvider,
  pinPasswordProvider,
  birthdayProvider,
  birthdayFlagProvider,
  isLaunchProvider,
  isPopupDoneProvider,
];

/** Called whenever one person leaves or another one comes. */
export function emptyPersonalState(ref: Ref): void {
  for (const state of personalState) ref.invalidate(state);
}
