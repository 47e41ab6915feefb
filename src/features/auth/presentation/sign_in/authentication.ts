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
import { startSession } from '../../state/start_session';
import { UnwelcomedAccounts } from '../../state/unwelcomed_accounts';
import { navigateAfterAuth } from '../navigate_after_auth';

export const accountSignInProvider = provider(
  (ref) => createAccountSignIn(ref.watch(appSettingsProvider).accountWindowUrl),
  { name: 'accountSignInProvider', keepAlive: 'device' },
);

/** Sign-in and sign-out with a Google account or an Apple ID. */
export const Authentication = {
  /** Lets the person choose an account and signs in with it. The signal aborts the choice. */
  async signIn(
    context: BuildContext,
    ref: Ref,
    kind: AccountKind,
    signal: AbortSignal,
    isGivenUp: () => boolean,
  ): Promise<void> {
    const fail = (message: string) => {
      if (context.mounted) showToast(context, ref, message, { type: 'error' });
    };
    let account: SignedInAccount | undefined;
    try {
      account = await ref.read(accountSignInProvider).signIn(kind, signal);
    } catch (error) {
      const message = refusalMessage(context, kind, error);
      if (message !== undefined) fail(message);
      return;
    }
    if (signal.aborted) return;
    if (account === undefined) return fail(defaultMessage(context, kind));
    try {
      await exchange(context, ref, kind, account, isGivenUp);
    } catch (error) {
      recordFailure(ref, error);
      fail(context.l10n.errorOccurred);
    }
  },

  async signOut(context: BuildContext, ref: Ref): Promise<void> {
    try {
      await ref.read(accountSignInProvider).signOut();
    } catch (error) {
      recordFailure(ref, error);
      if (!context.mounted) return;
      const message = context.l10n.errorOccurredSigningOutFromFirebase;
      showToast(context, ref, message, { type: 'error' });
    }
  },
};

function defaultMessage({ l10n }: BuildContext, kind: AccountKind): string {
  return kind === 'google' ? l10n.errorOccurredUsingGoogleSignIn : l10n.errorOccurred;
}

function refusalMessage(
  context: BuildContext,
  kind: AccountKind,
  error: unknown,
): string | undefined {
  if (kind === 'apple' || !(error instanceof AccountSignInError)) {
    return defaultMessage(context, kind);
  }
  switch (error.code) {
    case 'account-exists-with-different-credential':
      return context.l10n.accountExistsWithDifferentCredential;
    case 'invalid-credential':
      return context.l10n.invalidCredential;
    default:
      return undefined;
  }
}

/** Exchanges an account's ID token for a session with the backend. */
async function exchange(
  context: BuildContext,
  ref: Ref,
  kind: AccountKind,
  { idToken, email }: SignedInAccount,
  isGivenUp: () => boolean,
): Promise<void> {
  const session = await requestExternalSession(ref, {
    idToken,
    language: context.l10n.localeName,
    inviteCode: ref.read(inviteCodeControllerProvider),
  });
  // A refusal shows nothing: the person can simply try again.
  if (session === undefined) return;
  const account = email?.toLowerCase() ?? kind;
  if (isGivenUp()) {
    if (session.isNewAccount) await UnwelcomedAccounts.add(ref, account);
    return;
  }
  const isNewAccount = session.isNewAccount || UnwelcomedAccounts.has(ref, account);
  const { isBirthdayPending } = await startSession(ref, { ...session, email, isNewAccount });
  await UnwelcomedAccounts.remove(ref, account);
  await LoginMethodStorage.saveLoginMethod(ref, kind);

  const type = loginMethodText(kind);
  if (isNewAccount) {
    trackSignUp(ref, type);
  } else {
    ref.notifier(shouldShowOnboardingProvider).update(false);
    ref.read(amplitudeServiceProvider).logEvent('login', { type });
  }
  if (!context.mounted) return;
  if (isBirthdayPending) void context.push(BirthdayRoute);
  else await navigateAfterAuth(context, ref, { isLaunch: false });
}
