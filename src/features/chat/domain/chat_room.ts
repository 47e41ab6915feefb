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

export interface ChatRoomList {
  readonly rooms: readonly ChatRoom[];
  readonly sentToday: number;
}

/** A room as it is opened. */
export interface ChatRoomDetail {
  /** The character's icon. */
  readonly roomIcon: string;
  readonly characterId: number;
  /** Of the character's creator. */
  readonly authorUsername: string;
  /** The character is the person's own. */
  readonly isMe: boolean;
  /** Only followers of the creator may write, and the person is none. */
  readonly isNeedToFollow: boolean;
  /** False once the character is deleted. */
  readonly isUse: boolean;
}

/** Stands for a room that is not loaded yet. */
export const emptyChatRoomDetail: ChatRoomDetail = {
  roomIcon: '',
  characterId: 0,
  authorUsername: '',
  isMe: false,
  isNeedToFollow: false,
  isUse: true,
};
