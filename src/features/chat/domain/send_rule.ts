import type { ChatMessage } from './chat_message';

export const dailyChatLimit = 150;

/** How many milliseconds the next message has to wait for a missing reply. */
export const replyPatience = 180_000;

export type SendChatButtonStatus = 'enabled' | 'disabled' | 'disabledAtDailyLimit';

export function calculateSendChatButtonStatus(
  isStaff: boolean,
  messages: readonly ChatMessage[],
  now: Date,
  remaining: number,
): SendChatButtonStatus {
  if (remaining < 1 && !isStaff) return 'disabledAtDailyLimit';
  return timeLeftForReply(messages, now) > 0 ? 'disabled' : 'enabled';
}

/** In milliseconds. 0 unless the newest message, the first in the list, is the person's. */
export function timeLeftForReply([newest]: readonly ChatMessage[], now: Date): number {
  return newest?.isMe ? newest.createdAt.getTime() + replyPatience - now.getTime() : 0;
}
