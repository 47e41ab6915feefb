import { loadedProfile } from '@/features/profile/state/my_profile';
import type { BuildContext } from '@/router';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { formatDate } from '@/shared/utils/dates';
import type { Ref } from '@/state';
import { storeObjection } from '../../data/restriction_requests';
import { validateEmail } from '../../domain/sign_up_rules';

/** Stores the day of the last appeal, shared by all accounts on this device. */
const storedKey = 'lastLaunchDay';

/** Sends an appeal against a restriction, at most one a day, then closes the page. */
export async function sendObjection(
  context: BuildContext,
  ref: Ref,
  email: string,
  objection: string,
): Promise<void> {
  const { l10n } = context;
  const warn = (message: string) => showToast(context, ref, message, { type: 'warning' });
  if (email !== '' && validateEmail(l10n, email) !== undefined) return warn(l10n.invalidMail);
  if (objection === '') return warn(l10n.emptyContents);
  if (email === '') return warn(l10n.pleaseEnterEmail);

  const preferences = ref.read(preferenceProvider);
  const today = formatDate(new Date(), 'yyyy-MM-dd');
  if (preferences.getText(storedKey) === today) return warn(l10n.limitPosting('1'));

  const { username } = await loadedProfile(ref);
  await storeObjection(ref, { username, email, text: objection });
  await preferences.set(storedKey, today);
  if (!context.expectsOutcome) return;
  showToast(context, ref, l10n.feedbackSubmitted);
  context.close();
}
