import type { BuildContext } from '@/router';
import { AuthenticationCodeRoute } from '@/router/routes';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { trackSignUp } from '@/shared/services/analytics/track';
import type { Ref } from '@/state';
import type { CredentialRefusal } from '../../data/credential_refusal';
import { LoginMethodStorage, loginMethodText } from '../../data/login_method_storage';
import { requestAccount } from '../../data/sign_up_requests';
import { pinEmailProvider, pinPasswordProvider } from '../../state/sign_up_state';
import { signUpProcess, signUpSteps } from '../../state/sign_up_step';

/** Requests an account and opens the form for the mailed code. False if the input is refused. */
export async function postSignup(
  context: BuildContext,
  ref: Ref,
  email: string,
  password: string,
  signal: AbortSignal,
): Promise<boolean> {
  const openCodeScreen = () => void context.push(AuthenticationCodeRoute({ email }));
  // The account was already requested, and the person came back from the code's screen. After a
  // restart its password is unknown: it is requested again, with the one that was typed now.
  if (email === ref.read(pinEmailProvider) && ref.read(pinPasswordProvider) !== '') {
    openCodeScreen();
    return true;
  }

  const language = context.l10n.localeName;
  const request = requestAccount(ref, email, password, language, signal);
  const answer = await orErrorScreen(context, request);
  if (answer.kind === 'refused') {
    const message = answer.reason ? refusalMessage(context, answer.reason) : answer.text;
    if (context.expectsOutcome) showToast(context, ref, message, { type: 'warning' });
    return false;
  }

  ref.notifier(pinEmailProvider).set(email);
  ref.notifier(pinPasswordProvider).set(password);
  await signUpProcess(ref, signUpSteps.codePending);
  await AuthPrefsDataSource.saveEmail(ref, email);
  trackSignUp(ref, loginMethodText('email'));
  await LoginMethodStorage.saveLoginMethod(ref, 'email');
  if (context.isCurrent) openCodeScreen();
  else showToast(context, ref, context.l10n.sendEmailTo(email));
  return true;
}

function refusalMessage({ l10n }: BuildContext, reason: CredentialRefusal): string {
  return {
    invalidEmail: l10n.wrongEmail2,
    passwordTooShort: l10n.passwordShort,
    passwordTooCommon: l10n.passwordCommon,
    passwordNumeric: l10n.passwordNumeric,
    emailTaken: l10n.alreadyRegistered,
  }[reason];
}
