import type { Identifiable } from '@/shared/model/paged_async_value';

export interface ChatMessage extends Identifiable {
  readonly chatId: string;
  readonly text: string;
  /** True if the person wrote it, false for the character's replies. */
  readonly isMe: boolean;
  /** According to the service's clock. */
  readonly createdAt: Date;
  /** Only set in the history: replies from the channel use the room's icon. */
  readonly avatarImageUrl?: string;
}

/** A reply, as received on the chat channel. */
export interface ChatFrame {
  readonly roomId: string;
  readonly reply: ChatMessage;
}

/** With equal timestamps, a reply comes after the message that it answers. */
export function newestFirst(messages: readonly ChatMessage[]): readonly ChatMessage[] {
  return messages.toSorted(
    (a, b) => b.createdAt.getTime() - a.createdAt.getTime() || Number(a.isMe) - Number(b.isMe),
  );
}
