import { type Result, resultOf } from '@/shared/domain/result';
import {
  integerAt,
  type JsonMap,
  listAt,
  optionalFlagAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { DirectOutcome } from '@/shared/network/direct_outcome';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { jsonOf } from '@/shared/network/http_answer';
import type { Ref } from '@/state';
import type { UserDto } from '../domain/user_dto';

/** Where the backend tells who is signed in. */
const ownPaths = {
  profile: 'profile/me/',
  uuid: 'user/uuid/',
} as const;

export function requestOwnProfile(ref: Ref): Promise<Result<UserDto>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => readUser(await client.get(ownPaths.profile)));
}

/** The account's lasting identifier, which a change of the user name leaves alone. */
export function requestUuid(ref: Ref): Promise<DirectOutcome<string>> {
  return directRequest(ref, {
    method: 'GET',
    path: `/${ownPaths.uuid}`,
    errorType: 'getUuidError',
    read: whenOk((answer) => optionalTextAt(jsonOf(answer), 'uuid') ?? ''),
  });
}

export function readUser(json: JsonMap): UserDto {
  return {
    username: textAt(json, 'username'),
    name: textAt(json, 'name'),
    bio: optionalTextAt(json, 'bio') ?? '',
    link: optionalTextAt(json, 'link') ?? '',
    iconS3: listAt(json, 'icon_s3', String),
    postCount: integerAt(json, 'post_count'),
    followerCount: integerAt(json, 'follower_count'),
    followeeCount: integerAt(json, 'followee_count'),
    isSuperUser: optionalFlagAt(json, 'is_superuser') ?? false,
  };
}
