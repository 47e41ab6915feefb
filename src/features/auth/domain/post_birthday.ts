import type { BuildContext } from '@/router';
import { directRequest } from '@/shared/network/direct_request';
import { trackBirthdayRegistered } from '@/shared/services/analytics/track';
import type { Ref } from '@/state';
import { signUpProcess, signUpSteps } from '../state/sign_up_step';

/** What the profile form sends along: a value left out would be emptied. */
interface EditableProfile {
  readonly name: string;
  readonly username: string;
  readonly bio: string;
  readonly link: string;
}

/** Registers the birthday. False: the session is over, and nothing was registered. */
export async function postBirthday(
  context: BuildContext,
  ref: Ref,
  { name, username, bio, link }: EditableProfile,
  birthday: Date,
): Promise<boolean> {
  const answer = await directRequest(context, ref, {
    method: 'POST',
    path: '/profile/edit/',
    form: {
      name,
      username,
      bio,
      link,
      year: birthday.getFullYear(),
      month: birthday.getMonth() + 1,
      day: birthday.getDate(),
    },
    errorType: 'registerBirthdayError',
  });
  if (answer === undefined) return false;
  trackBirthdayRegistered(ref);
  await signUpProcess(ref, signUpSteps.birthdayRegistered);
  return true;
}
