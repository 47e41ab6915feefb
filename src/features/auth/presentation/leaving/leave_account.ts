import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import type { BuildContext } from '@/router';
import { OnboardingRoute } from '@/router/routes';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import {
  type DirectRequest,
  DirectRequestException,
  directRequest,
} from '@/shared/network/direct_request';
import { saveToken } from '@/shared/network/session';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { documentsProvider } from '@/shared/services/device_providers';
import type { Ref } from '@/state';
import { emptyPersonalState } from '../../state/personal_state';
import { signUpProcess, signUpSteps } from '../../state/sign_up_step';
import { Authentication } from '../sign_in/authentication';

/** Logs out and opens the first page. When that fails, the person stays signed in. */
export async function logOut(context: BuildContext, ref: Ref): Promise<void> {
  void Authentication.signOut(context, ref);
  await getLogout(context, ref);
  await context.router.replaceAll([OnboardingRoute]);
}

/** Deletes the account and opens the first page. When that fails, the person stays signed in. */
export async function deleteAccount(
  context: BuildContext,
  ref: Ref,
  email: string,
  reason: string,
): Promise<void> {
  if (reason !== '') keepReason(ref, reason);
  void Authentication.signOut(context, ref);
  const isDeleted = await getLogout(context, ref, { deletes: email });
  await context.router.replaceAll([OnboardingRoute]);
  if (!isDeleted) showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
}

interface LogoutOptions {
  /** The address of the account that is deleted with it. */
  readonly deletes?: string;
}

/**
 * Ends the session with the backend and then on this device; fails without a change when the
 * backend refuses. A session that was over already is ended here, too, for nobody could leave it
 * otherwise: then the answer is false, and an account that was to be deleted is still there.
 */
export async function getLogout(
  context: BuildContext,
  ref: Ref,
  { deletes }: LogoutOptions = {},
): Promise<boolean> {
  const account = AuthPrefsDataSource.getEmail(ref);
  let isDone = await isAccepted(context, ref, {
    method: 'GET',
    path: '/logout/',
    errorType: 'logoutError',
    accepts: ({ statusCode, body }) => statusCode === 200 && body.includes('OK'),
  });
  if (isDone && deletes !== undefined) {
    isDone = context.mounted && (await postAccountDelete(context, ref, deletes));
  }
  // Another tab may have let somebody else in meanwhile.
  if (AuthPrefsDataSource.getEmail(ref) === account) await forgetSession(ref);
  return isDone;
}

/** The access token is still good for this after the logout. */
function postAccountDelete(context: BuildContext, ref: Ref, email: string): Promise<boolean> {
  return isAccepted(context, ref, {
    method: 'POST',
    path: '/user/delete/',
    form: { email },
    errorType: 'deleteAccountError',
  });
}

/** False when the session is over. */
async function isAccepted(
  context: BuildContext,
  ref: Ref,
  request: DirectRequest,
): Promise<boolean> {
  try {
    return (await directRequest(context, ref, request)) !== undefined;
  } catch (error) {
    if (error instanceof DirectRequestException && error.isSessionOver) return false;
    throw error;
  }
}

async function forgetSession(ref: Ref): Promise<void> {
  await saveToken(ref, '', '');
  emptyPersonalState(ref);
  await AuthPrefsDataSource.removeEmail(ref);
  AuthPrefsDataSource.setShouldInitializePermissions(ref, true);
  await signUpProcess(ref, signUpSteps.signedOut);
}

/** Nobody is kept from leaving by a reason that can't be stored. */
function keepReason(ref: Ref, reason: string): void {
  const { username } = ref.read(myProfileNotifierProvider);
  ref
    .read(documentsProvider)
    .add('DeleteReason', { 削除の理由: reason, ID: username })
    .catch(() => {});
}
