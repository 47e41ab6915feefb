import { type Result, resultOf } from '@/shared/domain/result';
import { optionalTextAt } from '@/shared/model/json';
import type { AppErrorType } from '@/shared/network/app_error_type';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { jsonOf } from '@/shared/network/http_answer';
import { NetworkException } from '@/shared/network/network_exception';
import type { Ref } from '@/state';
import type { UserDto } from '../domain/user_dto';
import { readUser } from './user_response';

export function requestOwnProfile(ref: Ref): Promise<Result<UserDto>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => readUser(await client.get('profile/me/')));
}

/** `unknown` if nobody has this user name: it may come from a link or a mention. */
export function requestProfile(ref: Ref, username: string): Promise<Result<UserDto | 'unknown'>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => {
    try {
      return readUser(await client.get(`profile/detail/?username=${encodeURIComponent(username)}`));
    } catch (error) {
      if (error instanceof NetworkException && error.statusCode === 404) return 'unknown';
      throw error;
    }
  });
}

/**
 * The account's permanent identifier, which stays the same when the user name changes. The error
 * screen can name another operation that needs it.
 */
export function requestUuid(
  ref: Ref,
  errorType: AppErrorType = 'getUuidError',
): Promise<Result<string>> {
  return directRequest(ref, {
    method: 'GET',
    path: '/user/uuid/',
    errorType,
    read: whenOk((answer) => optionalTextAt(jsonOf(answer), 'uuid') ?? ''),
  });
}

/** For callers that can do without it: undefined after any failure. */
export async function optionalUuid(ref: Ref): Promise<string | undefined> {
  const uuid = await requestUuid(ref);
  return uuid.ok ? uuid.value : undefined;
}
