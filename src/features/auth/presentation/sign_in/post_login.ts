/*
 * Exchanges an address and password for a session, then sets the client up for that account and
 * opens the next page. Up to the answer the attempt can be given up; from then on enter runs its
 * steps in order, beginning with the session that the later ones build on.
 */
import { asyncDiamondProvider } from '@/features/diamond_and_ticket/state/diamond_state';
import { refreshMyProfile } from '@/features/profile/state/my_profile';
import type { BuildContext } from '@/router';
import { BirthdayRoute } from '@/router/routes';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { shouldShowOnboardingProvider } from '@/shared/config/one_time_flags';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { LoginMethodStorage } from '../../data/login_method_storage';
import { type LogIn, type NewSession, requestSession } from '../../data/sign_in_requests';
import { tellAnalyticsWho } from '../../domain/tell_analytics_who';
import { startSession } from '../../state/start_session';
import { navigateAfterAuth } from '../navigate_after_auth';

/** Signs in with a password, or tells that it is wrong. Leaving the screen gives it up. */
export async function postLogin(
  context: BuildContext,
  ref: Ref,
  logIn: LogIn,
  signal: AbortSignal,
): Promise<void> {
  const session = await requestSession(ref, logIn, signal);
  // If the screen was left meanwhile, the answer is dropped: a granted session is not started and
  // a refusal is not told.
  if (!context.mounted) return;
  if (session !== undefined) return context.hold(enter(context, ref, logIn, session));
  showToast(context, ref, context.l10n.wrongLogin, { type: 'warning' });
}

async function enter(
  context: BuildContext,
  ref: Ref,
  { email, isSignup }: LogIn,
  session: NewSession,
): Promise<void> {
  await startSession(ref, { ...session, email });
  AuthPrefsDataSource.setShouldInitializePermissions(ref, true);
  await LoginMethodStorage.saveLoginMethod(ref, 'email');
  ref.notifier(shouldShowOnboardingProvider).update(false);
  ref.read(amplitudeServiceProvider).logEvent('login');
  // These follow startSession so that diamonds and profile are loaded for the new account, not the
  // previous one.
  ref.invalidate(asyncDiamondProvider);
  refreshMyProfile(ref);
  // Makes up for the call in postConfirmCode, which is skipped when a sign-up has to continue by
  // log-in. It is not awaited, so it does not delay the next page.
  if (isSignup) void tellAnalyticsWho(ref);
  if (session.owesBirthday) void context.router.push(BirthdayRoute);
  else await navigateAfterAuth(context, ref, { isLaunch: false });
}
