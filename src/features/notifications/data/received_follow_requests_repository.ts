import { type Result, resultOf, success } from '@/shared/domain/result';
import { jsonMap, jsonText, listAt, optionalFlagAt, textAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { orReadAgain } from '@/shared/network/or_read_again';
import type { Ref } from '@/state';
import type { FollowRequestingUser } from '../domain/follow_requesting_user';

const path = 'received-follow-requests/';

export function getReceivedFollowRequests(
  ref: Ref,
): Promise<Result<readonly FollowRequestingUser[]>> {
  return resultOf(async () => {
    const answer = await ref.read(appHttpClientProvider).get(path, { returnList: true });
    return answer.map(readRequestingUser);
  });
}

/** The request is `gone` if it was withdrawn before it could be accepted. */
export function answerFollowRequest(
  ref: Ref,
  answer: 'accept' | 'decline',
  username: string,
): Promise<Result<'answered' | 'gone'>> {
  const request = resultOf(async () => {
    await ref
      .read(appHttpClientProvider)
      .post(`${path}${answer}/`, { requestBody: { username }, enableJsonEncode: false });
    return 'answered' as const;
  });
  return orReadAgain(request, async () => {
    const list = await getReceivedFollowRequests(ref);
    if (!list.ok) return undefined;
    const user = list.value.find((one) => one.username === username);
    if (user === undefined) return success(answer === 'accept' ? 'gone' : 'answered');
    return answer === 'accept' && user.isAccepted ? success('answered') : undefined;
  });
}

function readRequestingUser(item: unknown): FollowRequestingUser {
  const json = jsonMap(item);
  return {
    username: textAt(json, 'username'),
    name: textAt(json, 'name'),
    iconS3: listAt(json, 'icon_s3', jsonText),
    isAccepted: optionalFlagAt(json, 'is_accepted') ?? false,
  };
}
