import {
  integerAt,
  type JsonMap,
  jsonMap,
  listAt,
  optionalFlagAt,
  optionalListAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import type { AppUser } from '../domain/app_user';
import type { Relation } from '../domain/relation';
import type { UserDto } from '../domain/user_dto';
import { readEmblem } from './emblem_response';

export function readUser(json: JsonMap): UserDto {
  return {
    ...readRelation(json),
    username: textAt(json, 'username'),
    name: textAt(json, 'name'),
    bio: optionalTextAt(json, 'bio') ?? '',
    link: optionalTextAt(json, 'link') ?? '',
    iconS3: listAt(json, 'icon_s3', String),
    postCount: integerAt(json, 'post_count'),
    followerCount: integerAt(json, 'follower_count'),
    followeeCount: integerAt(json, 'followee_count'),
    emblemData: optionalListAt(json, 'emblems', (item) => readEmblem(jsonMap(item))) ?? [],
    isSuperUser: optionalFlagAt(json, 'is_superuser') ?? false,
  };
}

export function readAppUser(json: JsonMap): AppUser {
  const username = textAt(json, 'username');
  return {
    ...readRelation(json),
    contentId: username,
    username,
    profileName: optionalTextAt(json, 'name'),
    iconS3: listAt(json, 'icon_s3', String),
  };
}

function readRelation(json: JsonMap): Relation {
  return {
    isFollow: optionalFlagAt(json, 'is_follow') ?? false,
    isRequested: optionalFlagAt(json, 'is_follow_requested') ?? false,
    isPrivate: optionalFlagAt(json, 'is_private') ?? false,
    isBlocking: optionalFlagAt(json, 'is_blocking') ?? false,
  };
}
