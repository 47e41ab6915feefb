/*
 * Turns the service's JSON into posts, hashtag counts and related characters. Required fields
 * throw when they are missing, optional ones get a default or stay undefined, and an optional
 * field of the wrong type still throws. Lists are read item by item with the same readers, so one
 * bad post fails its whole list. The repositories call these readers within `resultOf`, which is
 * where such errors go.
 */
import type { CharacterPublicationRange } from '@/features/character/domain/character_publication_range';
import { readEmblem } from '@/features/profile/data/emblem_response';
import {
  flagAt,
  type JsonMap,
  jsonMap,
  jsonText,
  listAt,
  numberAt,
  optionalFlagAt,
  optionalListAt,
  optionalNumberAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import { parseDate } from '@/shared/utils/dates';
import type { HashtagDetail } from '../domain/hashtag_detail';
import type { Post } from '../domain/post';
import type { PostRelatedCharacter } from '../domain/post_related_character';
import type { SensitiveCode } from '../domain/sensitive_code';

export function readPost(json: JsonMap): Post {
  const text = (key: string) => optionalTextAt(json, key) ?? '';
  const flag = (key: string) => optionalFlagAt(json, key) ?? false;
  // Cuts off fractions, so 3.9 becomes 3. A missing number stays undefined, which lets each field
  // below choose its own fallback, while a real 0 is kept.
  const whole = (key: string) => {
    const value = optionalNumberAt(json, key);
    return value === undefined ? undefined : Math.trunc(value);
  };
  const pictureId = textAt(json, 'picture_id');
  // `posted_at` wins when both are there.
  const time = optionalTextAt(json, 'posted_at') ?? optionalTextAt(json, 'time');
  // A post without a time counts as created now. `isPinned` and `isVotedToday` stay undefined when
  // absent, so "not told" differs from false, and the check after a pin change relies on that.
  return {
    contentId: pictureId,
    pictureId,
    userName: text('username'),
    isMe: flag('is_me'),
    name: text('name'),
    avatar: optionalListAt(json, 'avatar', jsonText) ?? [],
    s3: listAt(json, 's3', jsonText),
    caption: text('caption'),
    createdAt: time === undefined ? new Date() : parseDate(time),
    createdAtMicroseconds: microsecondsOf(time ?? ''),
    favoriteCount: whole('favorite_count') ?? whole('favorite') ?? 0,
    isFavorite: flag('is_favorite'),
    themeName: optionalTextAt(json, 'theme_name'),
    themeId: optionalTextAt(json, 'theme_id'),
    isFollow: flag('is_follow'),
    isI2i: flag('is_i2i'),
    sensitiveCode: sensitiveCodeOf(flag('is_nsfw'), flag('is_shadowban')),
    model: whole('model') ?? 0,
    promptStatus: whole('prompt_status') ?? 0,
    prompt: text('raw_character'),
    isPinned: optionalFlagAt(json, 'is_pinned'),
    pinnedOrder: whole('pinned_order'),
    isStyleTransfer: flag('is_style_transfer'),
    isVotedToday: optionalFlagAt(json, 'is_voted_today'),
    contestId: text('contest_id'),
    contestPoint: whole('contest_point') ?? 0,
    emblemData: optionalListAt(json, 'emblem_data', (emblem) => readEmblem(jsonMap(emblem))),
  };
}

export function postsAt(json: JsonMap, key: string): readonly Post[] {
  return listAt(json, key, (post) => readPost(jsonMap(post)));
}

/** Undefined unless the answer has both counts. */
export function readHashtagDetail(json: JsonMap): HashtagDetail | undefined {
  const userCount = optionalNumberAt(json, 'user_count');
  const pictureCount = optionalNumberAt(json, 'picture_count');
  // Compared with undefined so that a count of 0 is still a count.
  if (userCount === undefined || pictureCount === undefined) return undefined;
  return { userCount, pictureCount };
}

/**
 * A status not listed here is read as `authorOnly`, so an unknown value never makes a character
 * look more widely shared.
 */
const characterRanges = new Map<string, CharacterPublicationRange>([
  ['PUBLIC', 'all'],
  ['FOLLOWER_ONLY', 'followersOnly'],
  ['FOLLOWEE_ONLY', 'followingUsersOnly'],
]);

export function readPostRelatedCharacter(json: JsonMap): PostRelatedCharacter {
  return {
    characterId: Math.trunc(numberAt(json, 'character_id')),
    icon: textAt(json, 'icon'),
    characterName: textAt(json, 'character_name'),
    name: textAt(json, 'name'),
    username: textAt(json, 'username'),
    isUse: flagAt(json, 'is_use'),
    publicStatus: characterRanges.get(textAt(json, 'public_status')) ?? 'authorOnly',
  };
}

/**
 * Returns the fourth to sixth decimals of the seconds, which a `Date` can't hold. `.678009` gives
 * 9, and `.6789` gives 900 because the digits are padded on the right. With three decimals or
 * fewer, or an empty string, the result is 0.
 */
function microsecondsOf(time: string): number {
  const [, digits = ''] = /[.,]\d{3}(\d{1,3})/.exec(time) ?? [];
  return Number(digits.padEnd(3, '0'));
}

/**
 * Two independent flags become one code, so a post with both needs a value of its own.
 */
function sensitiveCodeOf(isNsfw: boolean, isShadowBanned: boolean): SensitiveCode {
  if (isNsfw) return isShadowBanned ? 'nsfwAndShadowBan' : 'nsfw';
  return isShadowBanned ? 'shadowBan' : 'normal';
}
