import type { Mission } from '@/features/quest/domain/mission';
import type { BuildContext } from '@/router';
import type { Result } from '@/shared/domain/result';
import { editsInFlightProvider } from '@/shared/network/edits_in_flight';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import {
  requestBirthday,
  requestProfileEdit,
  requestUsernameCheck,
} from '../../data/profile_edit_requests';
import type { EditableProfile, UsernameRefusal } from '../../domain/editable_profile';
import { myProfileNotifierProvider } from '../../state/my_profile';

const editKey = 'profile';

/** What the form starts with. */
export function profileToEdit(ref: Ref): EditableProfile {
  const { username, name, bio, link } = ref.read(myProfileNotifierProvider);
  return ref.read(editsInFlightProvider).appliedTo(editKey, { username, name, bio, link });
}

/** Saves the form and closes it. Returns why the user name is refused, if it is. */
export async function saveProfile(
  context: BuildContext,
  ref: Ref,
  profile: EditableProfile,
): Promise<UsernameRefusal | undefined> {
  const send = () => checkAndSend(context, ref, profile);
  const answer = await ref.read(editsInFlightProvider).save(editKey, profile, send);
  if (typeof answer !== 'string') {
    await appAsyncAction(context, ref, answer, {
      successMessage: context.l10n.profileUpdated,
      onSuccess: (mission) => context.close(mission),
    });
    return undefined;
  }
  if (!context.mounted) showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
  return answer;
}

async function checkAndSend(
  context: BuildContext,
  ref: Ref,
  profile: EditableProfile,
): Promise<UsernameRefusal | Result<Mission | undefined>> {
  if (profile.username !== ref.read(myProfileNotifierProvider).username) {
    const check = await orErrorScreen(context, requestUsernameCheck(ref, profile.username));
    if (check !== 'free') return check;
  }
  // The backend requires the account's birthday in every edit, but the form doesn't show it.
  const birthday = await orErrorScreen(context, requestBirthday(ref));
  const saved = await requestProfileEdit(ref, profile, birthday);
  if (saved.ok) {
    ref.read(amplitudeServiceProvider).logEvent('profileEdit');
    ref.notifier(myProfileNotifierProvider).takeEdit(profile);
  }
  return saved;
}
