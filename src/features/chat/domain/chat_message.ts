import type { Identifiable } from '@/shared/model/paged_async_value';

export interface ChatMessage extends Identifiable {
  readonly chatId: string;
  readonly text: string;
  /** The person wrote it; any other message is a reply of the character's. */
  readonly isMe: boolean;
  /** By the service's clock. */
  readonly createdAt: Date;
  /** Only the history names the character's icon: a reply from the channel has the room's. */
  readonly avatarImageUrl?: string;
}

/** A reply as the chat channel tells of it. */
export interface ChatFrame {
  readonly roomId: string;
  readonly reply: ChatMessage;
}

/** Within the same millisecond, a reply comes after the message that it answers. */
export function newestFirst(messages: readonly ChatMessage[]): readonly ChatMessage[] {
  return messages.toSorted(
    (a, b) => b.createdAt.getTime() - a.createdAt.getTime() || Number(a.isMe) - Number(b.isMe),
  );
}
