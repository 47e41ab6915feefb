/*
 * Turns the JSON answers of the comment requests into the domain's comments and suggested users.
 * Lists go through `readCounted`, which picks the numbered entries and hands them to
 * `readComment`; the answer to a newly posted comment goes to `readComment` directly. The helpers
 * at the end settle what a missing or odd value becomes. The post's id isn't read from the
 * answers: callers pass it in, and it is copied into each comment.
 */
import { readMention } from '@/features/post/data/post_mentions_repository';
import {
  flagAt,
  integerAt,
  type JsonMap,
  jsonMap,
  listAt,
  mapAt,
  optionalFlagAt,
  optionalIntegerAt,
  optionalListAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import { isDate } from '@/shared/utils/dates';
import type { Comment, CommentData, ReplyPicture } from '../domain/comment';
import type { MentionSuggestedUser } from '../domain/mention_suggested_user';

export function readCommentData(answer: JsonMap, pictureId: string): CommentData {
  return {
    commentPrivacy: textAt(answer, 'comment_privacy'),
    isPictureOwner: flagAt(answer, 'is_picture_owner'),
    isFollowedByPictureOwner: flagAt(answer, 'is_followed_by_picture_owner'),
    comments: readCounted(answer, optionalIntegerAt(answer, 'count') ?? 0, pictureId),
  };
}

/**
 * The count isn't optional here, whereas `readCommentData` takes a missing one as 0.
 */
export function readReplies(answer: JsonMap, pictureId: string): readonly Comment[] {
  return readCounted(answer, integerAt(answer, 'count'), pictureId);
}

export function readComment(json: JsonMap, pictureId: string): Comment {
  // Kept undefined while the key is missing, because that decides about `replyId` below. Only the
  // `replyCount` field turns it into 0.
  const replyCount = optionalIntegerAt(json, 'reply_count');
  return {
    commentId: integerAt(json, 'comment_id'),
    pictureId,
    username: textAt(json, 'username'),
    name: optionalTextAt(json, 'name') ?? '',
    avatarUrl: avatarAt(json, 's3'),
    account: accountOf(json),
    body: String(json.body ?? ''),
    date: dateOf(json),
    mentions: optionalListAt(json, 'mentions', readMention) ?? [],
    isHidden: optionalFlagAt(json, 'is_hidden') ?? false,
    // In the list of comments, only an entry with both keys is a reply.
    replyId: replyCount === undefined ? undefined : optionalIntegerAt(json, 'reply_id'),
    replyPicture: replyPictureOf(json),
    replyCount: replyCount ?? 0,
    childComments: [],
    isReplyOpen: false,
  };
}

export function readSuggestedUser(item: unknown): MentionSuggestedUser {
  const json = jsonMap(item);
  return {
    username: textAt(json, 'username'),
    name: textAt(json, 'name'),
    avatarUrl: avatarAt(json, 'icon_s3'),
  };
}

/** The entries are under the keys "0", "1" and so on. */
function readCounted(answer: JsonMap, count: number, pictureId: string): readonly Comment[] {
  // A count of 2 reads the keys "0" and "1" in that order; a count of 0 gives an empty list
  // without looking for an entry.
  return Array.from({ length: count }, (_, index) =>
    readComment(mapAt(answer, String(index)), pictureId),
  );
}

/** The second address is that of the small picture. */
function avatarAt(json: JsonMap, key: string): string {
  // ['a', 'b'] gives 'b', a lone ['a'] serves as both and gives 'a', and an empty list gives ''.
  const [large = '', small = large] = listAt(json, key, String);
  return small;
}

/** A comment with an unreadable time is shown without one. */
function dateOf({ time }: JsonMap): string | undefined {
  return typeof time === 'string' && isDate(time) ? time : undefined;
}

function accountOf(json: JsonMap): Comment['account'] {
  // Checked first, so an account that is both inactive and banned counts as deleted. Only an
  // explicit false does this: a missing flag leaves the account active.
  if (optionalFlagAt(json, 'is_active') === false) return 'deleted';
  const isRestricted = optionalFlagAt(json, 'is_restricted') || optionalFlagAt(json, 'is_banned');
  return isRestricted ? 'restricted' : 'available';
}

function replyPictureOf(json: JsonMap): ReplyPicture | undefined {
  const pictureId = optionalTextAt(json, 'reply_picture_id');
  const url = optionalTextAt(json, 'reply_picture_s3');
  // An empty string in either field counts as missing too, so a picture has both its id and its
  // address or isn't there at all.
  return pictureId && url ? { pictureId, url } : undefined;
}
