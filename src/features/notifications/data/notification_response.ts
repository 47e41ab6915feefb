/*
 * Reads three differently shaped kinds of entries into one `NormalNotification`. Each exported
 * reader first adjusts its entry to the shape of the full list, then passes it to
 * `readNotification`, which does the actual reading. Adjusting works by spreading the entry and
 * overriding keys, so the order of the keys in those objects matters.
 */
import { readRefundHistory } from '@/features/diamond_and_ticket/data/refund_history_response';
import {
  flagAt,
  type JsonMap,
  jsonMap,
  jsonText,
  listAt,
  optionalFlagAt,
  optionalListAt,
  optionalMapAt,
  optionalNumberAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import { parseDate } from '@/shared/utils/dates';
import type { NormalNotification } from '../domain/normal_notification';

/** An entry of the list of all notifications, which doesn't quote comments. */
export function readActivity(entry: JsonMap): NormalNotification {
  // `character_id` may come as a number or as text. A missing one turns into the text "undefined",
  // which `numberIn` maps back to undefined.
  return readNotification({
    ...entry,
    comment_body: '',
    character_id: numberIn(String(entry.character_id)),
  });
}

export function readCommentNotification(item: unknown): NormalNotification {
  // `comment` has to come after the spread, because `inCommonShape` sets it to false.
  return readNotification({ ...inCommonShape(jsonMap(item)), comment: true });
}

export function readMentionNotification(item: unknown): NormalNotification {
  const entry = jsonMap(item);
  const isComment = flagAt(entry, 'is_comment');
  // Exactly one of the two mention flags is set, depending on where the mention was made. The id
  // is blank for each mention, so it can't tell mentions apart.
  return readNotification({
    ...inCommonShape(entry),
    id: '',
    is_mention_comment: isComment,
    is_mention_picture: !isComment,
  });
}

/** Comments and mentions come without flags, and with a single address per picture. */
function inCommonShape(entry: JsonMap): JsonMap {
  const avatar = textAt(entry, 'avatar_s3');
  const picture = optionalTextAt(entry, 'picture_s3') ?? '';
  // The entry is spread first, so these values replace its own. `readNotification` reads most of
  // these flags without a fallback, which is why they are filled in here. Each address is doubled
  // to give the list that it expects.
  return {
    ...entry,
    follow: false,
    is_follow: false,
    favorite: false,
    invite: false,
    comment: false,
    restrict: false,
    avatar: [avatar, avatar],
    s3: [picture, picture],
  };
}

function readNotification(json: JsonMap): NormalNotification {
  // A missing flag counts as not set.
  const isSet = (key: string) => optionalFlagAt(json, key) ?? false;
  const whole = (key: string) => {
    const value = optionalNumberAt(json, key);
    // Passes undefined and 0 through unchanged and cuts the fraction off other numbers, so 12.5
    // becomes 12.
    return value && Math.trunc(value);
  };
  const refund = optionalMapAt(json, 'refund_history');
  return {
    id: String(json.id),
    time: checkedTime(textAt(json, 'time')),
    username: textAt(json, 'username'),
    name: optionalTextAt(json, 'name') ?? '',
    avatar: listAt(json, 'avatar', jsonText),
    isFollow: flagAt(json, 'is_follow'),
    pictureId: textAt(json, 'picture_id'),
    s3: optionalListAt(json, 's3', readAddress) ?? [],
    follow: flagAt(json, 'follow'),
    invite: flagAt(json, 'invite'),
    isPostOfInvitee: isSet('is_post_of_invitee'),
    favorite: flagAt(json, 'favorite'),
    comment: flagAt(json, 'comment'),
    commentBody: optionalTextAt(json, 'comment_body') ?? '',
    isMentionPicture: isSet('is_mention_picture'),
    isMentionComment: isSet('is_mention_comment'),
    collection: isSet('collection'),
    collectionId: optionalTextAt(json, 'collection_id'),
    topPicture: isSet('top_picture'),
    topPictureOrder: whole('top_picture_order'),
    topPictureLeagueId: whole('top_picture_league_id'),
    isRestrict: isSet('restrict'),
    banFreezeCause: whole('ban_freeze_cause'),
    refundHistory: refund && readRefundHistory(refund),
    isAvatarCreated: isSet('is_avatar_created'),
    characterFromImage: isSet('character_from_image'),
    characterFromImageFailed: isSet('character_from_image_failed'),
    characterId: whole('character_id'),
  };
}

/** A collection's entry is a list of addresses, the smallest picture last. */
function readAddress(entry: unknown): string {
  return String((Array.isArray(entry) ? entry.at(-1) : entry) ?? '');
}

/** Checks the time here, so that a bad one fails the list and not the screen that formats it. */
function checkedTime(text: string): string {
  parseDate(text);
  return text;
}

/**
 * Accepts only plain digits with an optional fraction: "12" gives 12, while an empty text, "-3"
 * and "null" give undefined. `Number` alone would turn an empty text into 0.
 */
function numberIn(text: string): number | undefined {
  return /^\d+(\.\d+)?$/.test(text) ? Number(text) : undefined;
}
