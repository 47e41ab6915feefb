import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import type { BuildContext } from '@/router';
import { OnboardingRoute } from '@/router/routes';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { removePersonalTexts } from '@/shared/config/personal_texts';
import { AppException } from '@/shared/domain/app_exception';
import type { Result } from '@/shared/domain/result';
import { whenMade } from '@/shared/network/make_once';
import { isSessionOver } from '@/shared/network/network_exception';
import { saveToken } from '@/shared/network/session';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { ShownException } from '@/shared/presentation/use_failure_report';
import type { Ref } from '@/state';
import { requestDeletion, requestLogout, storeDeleteReason } from '../../data/leaving_requests';
import { signUpProcess, signUpSteps } from '../../state/sign_up_step';
import { Authentication } from '../sign_in/authentication';

/**
 * Logs out and opens the first page. Throws and changes nothing if the backend refuses. A session that
 * is already over ends on this device only: the result is then false.
 */
export function logOut(
  context: BuildContext,
  ref: Ref,
  request = requestLogout(ref),
): Promise<boolean> {
  void Authentication.signOut(context, ref);
  return context.hold(getLogout(context, ref, request));
}

/** Deletes the account and opens the first page. After a failure, the person is still signed in. */
export async function deleteAccount(
  context: BuildContext,
  ref: Ref,
  email: string,
  reason: string,
): Promise<void> {
  if (reason !== '') keepReason(ref, reason);
  const { accountNotDeleted, errorOccurred } = context.l10n;
  const tell = (message: string) => showToast(context, ref, message, { type: 'error' });
  const isDeleted = await logOut(context, ref, requestDeletion(ref, email)).catch((error) => {
    // If the backend has ended the session already, the next start would look like a deletion.
    const isInDoubt = error instanceof AppException && error.code === 'inDoubt';
    tell(isInDoubt ? errorOccurred : accountNotDeleted);
    throw new ShownException(error);
  });
  if (!isDeleted) tell(accountNotDeleted);
}

async function getLogout(
  context: BuildContext,
  ref: Ref,
  request: Promise<Result<'done'>>,
): Promise<boolean> {
  const account = AuthPrefsDataSource.getEmail(ref);
  const leave = async () => {
    // Somebody else may have signed in in another browser tab meanwhile.
    if (AuthPrefsDataSource.getEmail(ref) === account) await forgetSession(ref);
    await context.router.replaceAll([OnboardingRoute]);
  };
  const outcome = await request;
  const isExpired = isSessionOver(outcome);
  if (!outcome.ok && !isExpired) {
    // A deletion in doubt may turn out to be made.
    whenMade(outcome, () => void leave());
    await orErrorScreen(context, outcome);
  }
  await leave();
  return !isExpired;
}

async function forgetSession(ref: Ref): Promise<void> {
  await saveToken(ref, '', '');
  ref.personLeaves();
  await removePersonalTexts(ref);
  await AuthPrefsDataSource.removeEmail(ref);
  AuthPrefsDataSource.setShouldInitializePermissions(ref, true);
  await signUpProcess(ref, signUpSteps.signedOut);
}

/** A failure is ignored: storing the reason must not keep anybody from leaving. */
function keepReason(ref: Ref, reason: string): void {
  const { username } = ref.read(myProfileNotifierProvider);
  storeDeleteReason(ref, username, reason).catch(() => {});
}
