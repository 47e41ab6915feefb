/** One entry of the person's list of chat rooms. */
export interface ChatRoom {
  readonly roomId: string;
  readonly avatarName: string;
  /** The character's icon. */
  readonly userImageUrl: string;
  /** Empty if there are no messages. */
  readonly latestMessage: string;
  readonly latestMessageCreatedAt?: Date;
  readonly unreadCount: number;
  /** The path of the person's chat channel, which all of their rooms share. */
  readonly websocketUrl: string;
}

export interface ChatRoomList {
  readonly rooms: readonly ChatRoom[];
  readonly sentToday: number;
}

/** The details of a room that was opened. */
export interface ChatRoomDetail {
  /** The character's icon. */
  readonly roomIcon: string;
  readonly characterId: number;
  /** The user name of the character's creator. */
  readonly authorUsername: string;
  /** Whether the character belongs to the person. */
  readonly isMe: boolean;
  /** True if only followers of the creator may write, and the person isn't one. */
  readonly isNeedToFollow: boolean;
  /** False once the character is deleted. */
  readonly isUse: boolean;
}

/** Placeholder until a room is loaded. */
export const emptyChatRoomDetail: ChatRoomDetail = {
  roomIcon: '',
  characterId: 0,
  authorUsername: '',
  isMe: false,
  isNeedToFollow: false,
  isUse: true,
};
