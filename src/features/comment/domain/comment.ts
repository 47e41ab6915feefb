import type { Mention } from '@/features/post/domain/mention';

/** A comment on a post, or a reply to one. */
export interface Comment {
  readonly commentId: number;
  readonly pictureId: string;
  readonly username: string;
  readonly name: string;
  /** Empty for somebody without a picture. */
  readonly avatarUrl: string;
  /** Comments of deleted and restricted accounts are never shown. */
  readonly account: 'available' | 'deleted' | 'restricted';
  readonly body: string;
  readonly date: string | undefined;
  readonly mentions: readonly Mention[];
  readonly isHidden: boolean;
  /** The comment that a reply answers. */
  readonly replyId: number | undefined;
  readonly replyPicture: ReplyPicture | undefined;
  readonly replyCount: number;
  /** Complete only after the replies were opened. */
  readonly childComments: readonly Comment[];
  readonly isReplyOpen: boolean;
}

/** One of the writer's posts, shown with a reply. */
export interface ReplyPicture {
  readonly pictureId: string;
  readonly url: string;
}

/** What its writer sends. */
export interface WrittenComment {
  readonly body: string;
  /** The comment that a reply answers. */
  readonly parentId?: number;
  readonly picture?: ReplyPicture | undefined;
}

export interface CommentData {
  /** "PRIVATE" and "FOLLOWING_ONLY" restrict who may comment; any other value does not. */
  readonly commentPrivacy: string;
  readonly isPictureOwner: boolean;
  readonly isFollowedByPictureOwner: boolean;
  /** The visible ones, then the hidden ones, including replies that were hidden individually. */
  readonly comments: readonly Comment[];
}

export function areCommentsClosed(data: CommentData): boolean {
  return data.commentPrivacy === 'PRIVATE';
}

/** Whether the viewer owns the post or is followed by its owner. */
export function isInOwnersCircle(data: CommentData): boolean {
  return data.isPictureOwner || data.isFollowedByPictureOwner;
}

export function mayComment(data: CommentData): boolean {
  if (areCommentsClosed(data)) return false;
  return data.commentPrivacy !== 'FOLLOWING_ONLY' || isInOwnersCircle(data);
}

/** The first comment that the sheet shows uncovered. */
export function previewedComment(data: CommentData): Comment | undefined {
  if (areCommentsClosed(data)) return undefined;
  return data.comments.find(({ isHidden, account }) => !isHidden && account === 'available');
}
