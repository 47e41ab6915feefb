import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import type { BuildContext } from '@/router';
import { OnboardingRoute } from '@/router/routes';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { removePersonalTexts } from '@/shared/config/personal_texts';
import { AppException } from '@/shared/domain/app_exception';
import { whenMade } from '@/shared/network/make_once';
import { saveToken } from '@/shared/network/session';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { ShownException } from '@/shared/presentation/use_failure_report';
import type { Ref } from '@/state';
import { requestDeletion, requestLogout, storeDeleteReason } from '../../data/leaving_requests';
import { signUpProcess, signUpSteps } from '../../state/sign_up_step';
import { Authentication } from '../sign_in/authentication';

/** Logs out and opens the first page. After a failure, the person is still signed in. */
export async function logOut(context: BuildContext, ref: Ref): Promise<void> {
  void Authentication.signOut(context, ref);
  await context.hold(getLogout(context, ref));
}

/** Deletes the account and opens the first page. After a failure, the person is still signed in. */
export async function deleteAccount(
  context: BuildContext,
  ref: Ref,
  email: string,
  reason: string,
): Promise<void> {
  if (reason !== '') keepReason(ref, reason);
  void Authentication.signOut(context, ref);
  const { accountNotDeleted, errorOccurred } = context.l10n;
  const tell = (message: string) => showToast(context, ref, message, { type: 'error' });
  const deletion = context.hold(getLogout(context, ref, { deletes: email }));
  const isDeleted = await deletion.catch((error) => {
    // If the backend has ended the session already, the next start would look like a deletion.
    const isInDoubt = error instanceof AppException && error.code === 'inDoubt';
    tell(isInDoubt ? errorOccurred : accountNotDeleted);
    throw new ShownException(error);
  });
  if (!isDeleted) tell(accountNotDeleted);
}

interface LogoutOptions {
  /** The address of the account, if it is to be deleted, too. */
  readonly deletes?: string;
}

/**
 * Logs out, and with `deletes` also deletes the account. Throws and changes nothing if the backend
 * refuses. A session that is already over ends on this device only: the result is then false, as the
 * account may still exist.
 */
export async function getLogout(
  context: BuildContext,
  ref: Ref,
  { deletes }: LogoutOptions = {},
): Promise<boolean> {
  const account = AuthPrefsDataSource.getEmail(ref);
  const leave = async () => {
    // Somebody else may have signed in in another browser tab meanwhile.
    if (AuthPrefsDataSource.getEmail(ref) === account) await forgetSession(ref);
    await context.router.replaceAll([OnboardingRoute]);
  };
  const outcome = await (deletes === undefined
    ? requestLogout(ref)
    : requestDeletion(ref, deletes));
  if (outcome.kind === 'inDoubt') {
    whenMade(outcome, () => void leave());
    throw outcome.error;
  }
  // False if the session has expired.
  const isDone = outcome.kind !== 'sessionOver' && !!(await orErrorScreen(context, outcome));
  await leave();
  return isDone;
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
