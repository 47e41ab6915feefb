import type { BuildContext } from '@/router';
import {
  integerAt,
  type JsonMap,
  jsonMap,
  listAt,
  optionalFlagAt,
  optionalTextAt,
  textAt,
} from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { directRequest } from '@/shared/network/direct_request';
import type { Ref } from '@/state';
import type { UserDto } from '../domain/user_dto';

/** Where the backend tells who is signed in. */
const ownPaths = {
  profile: 'profile/me/',
  uuid: 'user/uuid/',
} as const;

export async function requestOwnProfile(ref: Ref): Promise<UserDto> {
  return readUser(await ref.read(appHttpClientProvider).get(ownPaths.profile));
}

/** The account's lasting identifier, which a change of the user name leaves alone. */
export async function getUuid(context: BuildContext, ref: Ref): Promise<string> {
  const answer = await directRequest(context, ref, {
    method: 'GET',
    path: `/${ownPaths.uuid}`,
    errorType: 'getUuidError',
  });
  return answer ? (optionalTextAt(jsonMap(JSON.parse(answer.body)), 'uuid') ?? '') : '';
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
