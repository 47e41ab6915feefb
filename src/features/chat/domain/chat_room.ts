/** One entry of the person's list of chat rooms. */
export interface ChatRoom {
  readonly roomId: string;
  readonly avatarName: string;
  /** The character's icon. */
  readonly userImageUrl: string;
  /** Empty while nothing was said. */
  readonly latestMessage: string;
  readonly latestMessageCreatedAt?: Date;
  readonly unreadCount: number;
  /** The path of the person's chat channel, the same for all of their rooms. */
  readonly websocketUrl: string;
}
