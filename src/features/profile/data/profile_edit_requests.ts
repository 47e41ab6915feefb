import { missionOf } from '@/features/quest/data/mission_response';
import type { Mission } from '@/features/quest/domain/mission';
import { type Result, resultOf, success } from '@/shared/domain/result';
import { integerAt, optionalListAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { jsonOf } from '@/shared/network/http_answer';
import { orReadAgain } from '@/shared/network/or_read_again';
import { refusalOf } from '@/shared/network/refusal';
import type { Ref } from '@/state';
import type { Birthday, EditableProfile, UsernameRefusal } from '../domain/editable_profile';
import { requestOwnProfile } from './profile_requests';

const usernameRefusals = [['taken', 'already exists']] as const;

export const profileEditPath = 'profile/edit/';

/** An account has none if its sign-up was left before that step, on another device. */
export function requestBirthday(ref: Ref): Promise<Result<Birthday | 'none'>> {
  return directRequest(ref, {
    method: 'GET',
    path: '/profile/editable/',
    errorType: 'getEditableProfileError',
    read: whenOk((answer) => {
      const json = jsonOf(answer);
      if (json.year === null) return 'none';
      return {
        year: integerAt(json, 'year'),
        month: integerAt(json, 'month'),
        day: integerAt(json, 'day'),
      };
    }),
  });
}

export function requestUsernameCheck(
  ref: Ref,
  username: string,
): Promise<Result<'free' | UsernameRefusal>> {
  return directRequest(ref, {
    method: 'POST',
    path: '/profile/check-username/',
    form: { username },
    errorType: 'checkValidUsernameError',
    read: (answer) => {
      if (answer.statusCode === 200) return 'free';
      if (answer.statusCode !== 400) return undefined;
      const reasons = optionalListAt(jsonOf(answer), 'username', String) ?? [];
      return refusalOf({ ...answer, body: reasons.join('\n') }, usernameRefusals) ?? 'invalid';
    },
  });
}

/** Returns the quest that the edit has completed, if any. */
export function requestProfileEdit(
  ref: Ref,
  profile: EditableProfile,
  birthday: Birthday | 'none',
): Promise<Result<Mission | undefined>> {
  const client = ref.read(appHttpClientProvider);
  const requestBody = birthday === 'none' ? profile : { ...profile, ...birthday };
  const options = { requestBody, enableJsonEncode: false };
  const edit = resultOf(async () => missionOf(await client.post(profileEditPath, options)));
  return orReadAgain(edit, async () => {
    const own = await requestOwnProfile(ref);
    const texts = ['username', 'name', 'bio', 'link'] as const;
    const isEdited = own.ok && texts.every((text) => own.value[text] === profile[text]);
    return isEdited ? success(undefined) : undefined;
  });
}
