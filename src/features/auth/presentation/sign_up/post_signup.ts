import type { BuildContext } from '@/router';
import { AuthenticationCodeRoute } from '@/router/routes';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { directRequest } from '@/shared/network/direct_request';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { trackSignUp } from '@/shared/services/analytics/track';
import type { Ref } from '@/state';
import { LoginMethodStorage, loginMethodText } from '../../data/login_method_storage';
import { pinEmailProvider, pinPasswordProvider } from '../../state/sign_up_state';
import { signUpProcess, signUpSteps } from '../../state/sign_up_step';

/** Asks for an account and leads on to the code that is mailed. False: the user must correct something. */
export async function postSignup(
  context: BuildContext,
  ref: Ref,
  email: string,
  password: string,
): Promise<boolean> {
  const openCodeScreen = () =>
    void context.router.push(AuthenticationCodeRoute({ email, isRestart: false }));
  // Who comes back from the code screen has asked already.
  if (email === ref.read(pinEmailProvider)) {
    openCodeScreen();
    return true;
  }

  const answer = await directRequest(context, ref, {
    method: 'POST',
    path: '/rest-auth/signup/',
    form: { email, password1: password, password2: password, language: context.l10n.localeName },
    errorType: 'signUpError',
    hasSession: false,
    accepts: ({ statusCode }) => statusCode === 201 || statusCode === 400,
  });
  if (answer?.statusCode !== 201) {
    const message = refusalMessage(context, answer?.body ?? '');
    if (context.mounted) showToast(context, ref, message, { type: 'warning' });
    return false;
  }

  ref.notifier(pinEmailProvider).set(email);
  ref.notifier(pinPasswordProvider).set(password);
  await signUpProcess(ref, signUpSteps.codePending);
  await AuthPrefsDataSource.saveEmail(ref, email);
  trackSignUp(ref, loginMethodText('email'));
  await LoginMethodStorage.saveLoginMethod(ref, 'email');
  if (context.mounted) openCodeScreen();
  return true;
}

function refusalMessage({ l10n }: BuildContext, body: string): string {
  const messages = [
    ['"email":["Enter a valid email address."]', l10n.wrongEmail2],
    ['This password is too short', l10n.passwordShort],
    ['This password is too common.', l10n.passwordCommon],
    ['This password is entirely numeric.', l10n.passwordNumeric],
    ['A user is already registered with this e-mail address.', l10n.alreadyRegistered],
  ] as const;
  return messages.find(([reason]) => body.includes(reason))?.[1] ?? body;
}
