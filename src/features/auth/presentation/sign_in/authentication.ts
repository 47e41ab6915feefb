/*
 * Signs in with an external account in two stages. First the person chooses an account under a
 * waiting cover, and its token is exchanged for a session; this stage can be aborted. Then the
 * session is started and the next page opened, which no longer depends on the signal. Sign-out
 * uses the same account service but ends no session itself.
 */
import {
  type AccountKind,
  AccountSignInError,
  createAccountSignIn,
  type SignedInAccount,
} from '@/platform/account_sign_in';
import type { BuildContext } from '@/router';
import { BirthdayRoute } from '@/router/routes';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { shouldShowOnboardingProvider } from '@/shared/config/one_time_flags';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { trackSignUp } from '@/shared/services/analytics/track';
import { recordFailure } from '@/shared/services/record_failure';
import { provider, type Ref } from '@/state';
import { LoginMethodStorage, loginMethodText } from '../../data/login_method_storage';
import { requestExternalSession } from '../../data/sign_in_requests';
import { inviteCodeControllerProvider } from '../../state/sign_up_state';
import { type SignedIn, startSession } from '../../state/start_session';
import { navigateAfterAuth } from '../navigate_after_auth';
import { showSignInWaiting } from './sign_in_waiting';

export const accountSignInProvider = provider(
  (ref) => createAccountSignIn(ref.watch(appSettingsProvider).accountWindowUrl),
  { name: 'accountSignInProvider', keepAlive: 'device' },
);

/** Sign-in and sign-out with a Google account or an Apple ID. */
export const Authentication = {
  /** Lets the person choose an account and signs in with it, unless they cancel before that. */
  async signIn(
    context: BuildContext,
    ref: Ref,
    kind: AccountKind,
    attempt: AbortController,
  ): Promise<void> {
    // The cover and the requests share one attempt: closing the cover by hand aborts the signal
    // that chooseAccount passes to both the account window and the session request.
    const waiting = showSignInWaiting(context, attempt);
    // finally takes the cover away on success, refusal and error alike. It closes with 'isOver',
    // which does not abort the attempt.
    const signedIn = await chooseAccount(context, ref, kind, attempt.signal).finally(waiting.close);
    // enter gets no signal, so an abort that comes this late does not leave the session half set
    // up.
    if (signedIn !== undefined) await context.hold(enter(context, ref, kind, signedIn));
  },

  async signOut(context: BuildContext, ref: Ref): Promise<void> {
    try {
      await ref.read(accountSignInProvider).signOut();
    } catch (error) {
      // Recorded even if the screen has gone; only the toast needs a mounted context. The error is
      // not rethrown, so the caller carries on.
      recordFailure(ref, error);
      if (!context.mounted) return;
      const message = context.l10n.errorOccurredSigningOutFromFirebase;
      showToast(context, ref, message, { type: 'error' });
    }
  },
};

/** Exchanges an account's ID token for a session; undefined if there is none, which is then told. */
async function chooseAccount(
  context: BuildContext,
  ref: Ref,
  kind: AccountKind,
  signal: AbortSignal,
): Promise<SignedIn | undefined> {
  // Gives undefined on both paths, so callers can return it directly. An aborted attempt or a
  // missing message ends without a toast.
  const fail = (message: string | undefined) => {
    if (message === undefined || signal.aborted) return undefined;
    showToast(context, ref, message, { type: 'error' });
  };
  let account: SignedInAccount | undefined;
  // Covers the account window alone. An error from the session request below passes through to the
  // caller of signIn.
  try {
    account = await ref.read(accountSignInProvider).signIn(kind, signal);
  } catch (error) {
    return fail(refusalMessage(context, kind, error));
  }
  if (account === undefined) return fail(defaultMessage(context, kind));
  const language = context.l10n.localeName;
  const inviteCode = ref.read(inviteCodeControllerProvider);
  const session = await requestExternalSession(ref, { ...account, language, inviteCode }, signal);
  // A refusal shows nothing: the person can simply try again.
  return session && { ...session, email: account.email };
}

function defaultMessage({ l10n }: BuildContext, kind: AccountKind): string {
  return kind === 'google' ? l10n.errorOccurredUsingGoogleSignIn : l10n.errorOccurred;
}

function refusalMessage(
  context: BuildContext,
  kind: AccountKind,
  error: unknown,
): string | undefined {
  // Codes are told apart for Google only: 'invalid-credential' from Apple gives the general
  // message.
  if (kind === 'apple' || !(error instanceof AccountSignInError)) {
    return defaultMessage(context, kind);
  }
  switch (error.code) {
    case 'account-exists-with-different-credential':
      return context.l10n.accountExistsWithDifferentCredential;
    case 'invalid-credential':
      return context.l10n.invalidCredential;
    default:
      // fail takes this as a reason to show nothing.
      return undefined;
  }
}

async function enter(
  context: BuildContext,
  ref: Ref,
  kind: AccountKind,
  signedIn: SignedIn,
): Promise<void> {
  // Comes first: if it rejects, no log-in method is saved, no event logged and no page opened.
  await startSession(ref, signedIn);
  await LoginMethodStorage.saveLoginMethod(ref, kind);
  const type = loginMethodText(kind);
  // An account that still owes a birthday counts as a sign-up and leaves the onboarding flag as it
  // is. Any other counts as a log-in, which turns onboarding off before navigating.
  if (signedIn.owesBirthday) {
    trackSignUp(ref, type);
    void context.router.push(BirthdayRoute);
  } else {
    ref.notifier(shouldShowOnboardingProvider).update(false);
    ref.read(amplitudeServiceProvider).logEvent('login', { type });
    await navigateAfterAuth(context, ref, { isLaunch: false });
  }
}
