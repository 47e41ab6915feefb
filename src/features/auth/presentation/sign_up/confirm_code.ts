import type { BuildContext } from '@/router';
import { BirthdayRoute, LogInRoute } from '@/router/routes';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { confirmCode, requestFirstTokens, resendCode } from '../../data/sign_up_requests';
import { tellAnalyticsWho } from '../../domain/tell_analytics_who';
import {
  emailControllerProvider,
  inviteCodeControllerProvider,
  pinEmailProvider,
} from '../../state/sign_up_state';
import { signUpProcess, signUpSteps, storedSignUpStep } from '../../state/sign_up_step';
import { startSession } from '../../state/start_session';

const codeLength = 4;

interface Account {
  readonly email: string;
  readonly password: string;
}

/** Confirms the address, signs in and opens the form for the birthday. */
export async function postConfirmCode(
  context: BuildContext,
  ref: Ref,
  account: Account,
  code: string,
  signal: AbortSignal,
): Promise<void> {
  // The service accepts a code once: if only the sign-in has failed, only that is repeated.
  const isAccepted = storedSignUpStep(ref) === signUpSteps.codeAccepted;
  if (!isAccepted && !(await acceptCode(context, ref, account, code, signal))) return;

  const hasSession = await signUpToken(context, ref, account, signal);
  ref.notifier(pinEmailProvider).set('');
  if (!hasSession) {
    ref.notifier(emailControllerProvider).set(account.email);
    await context.router.replaceAll([LogInRoute({ isSignup: true })]);
    return;
  }
  ref.read(amplitudeServiceProvider).logEvent('codeAuthentication');
  void tellAnalyticsWho(ref);
  // Also if the code's screen was closed meanwhile: the account exists and needs a birthday.
  void context.router.replace(BirthdayRoute);
}

async function acceptCode(
  context: BuildContext,
  ref: Ref,
  account: Account,
  code: string,
  signal: AbortSignal,
): Promise<boolean> {
  const inviteCode = ref.read(inviteCodeControllerProvider);
  const answer =
    code.length === codeLength
      ? await orErrorScreen(context, confirmCode(ref, { ...account, code, inviteCode }, signal))
      : 'wrongCode';
  if (answer === 'confirmed') {
    await signUpProcess(ref, signUpSteps.codeAccepted);
    return true;
  }
  if (!context.expectsOutcome) return false;
  if (answer === 'wrongCode') {
    showToast(context, ref, context.l10n.wrongPinCode, { type: 'warning' });
    return false;
  }
  showToast(context, ref, 'Invalid Code', { type: 'error' });
  if (account.password === '') {
    // An earlier attempt may have used the code. Only a log-in can tell.
    ref.notifier(emailControllerProvider).set(account.email);
    void context.push(LogInRoute({ isSignup: true }));
  }
  return false;
}

/** False if the account exists but its password is unknown, as after a restart. */
async function signUpToken(
  context: BuildContext,
  ref: Ref,
  { email, password }: Account,
  signal: AbortSignal,
): Promise<boolean> {
  const tokens = await orErrorScreen(context, requestFirstTokens(ref, email, password, signal));
  if (tokens === 'passwordMissing') return false;
  await startSession(ref, { tokens, email, owesBirthday: true });
  return true;
}

export async function postConfirmCodeResend(
  context: BuildContext,
  ref: Ref,
  email: string,
): Promise<void> {
  const answer = await orErrorScreen(context, resendCode(ref, email));
  if (!context.mounted) return;
  if (answer === 'sent') showToast(context, ref, context.l10n.sendEmailTo(email));
  else showToast(context, ref, context.l10n.failedEmail, { type: 'error' });
}
