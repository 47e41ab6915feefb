/*
 * Derives the state of a room's send button from its messages, the remaining message count and the
 * super user state. The result also depends on the time, so a timer recomputes it when the wait
 * for a reply ends.
 */
import { superUserProvider } from '@/features/profile/state/super_user_provider';
import { family, provider } from '@/state';
import {
  calculateSendChatButtonStatus,
  replyPatience,
  timeLeftForReply,
} from '../domain/send_rule';
import { calculateRemainingMessageProvider } from './chat_count_today';
import { chatMessagesProvider } from './chat_messages_state';

export const sendChatButtonStatusProvider = family((roomId: string) =>
  provider(
    (ref) => {
      const { items } = ref.watch(chatMessagesProvider(roomId));
      const remaining = ref.watch(calculateRemainingMessageProvider);
      // One instant serves both calculations, so they can't disagree on whether the wait is over.
      const now = new Date();
      const wait = timeLeftForReply(items, now);
      if (wait > 0) {
        // If the device's clock is weeks behind, the wait exceeds the maximum of a timer.
        const timer = setTimeout(() => ref.invalidateSelf(), Math.min(wait, replyPatience));
        // Without this, a timer from a disposed run could still invalidate the provider.
        ref.onDispose(() => clearTimeout(timer));
      }
      return calculateSendChatButtonStatus(ref.watch(superUserProvider), items, now, remaining);
    },
    { name: 'sendChatButtonStatusProvider' },
  ),
);
