import type { BuildContext } from '@/router';
import { LogInRoute } from '@/router/routes';
import { directRequest } from '@/shared/network/direct_request';
import type { HttpAnswer } from '@/shared/network/http_answer';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { postForm } from '../../data/session_requests';
import styles from './password_reset.module.css';

export async function passwordResetSend(
  context: BuildContext,
  ref: Ref,
  email: string,
): Promise<void> {
  const { statusCode } = await postForm(ref, '/api/password_reset/', { email });
  if (!context.mounted) return;
  const { l10n } = context;
  if (statusCode === 200) return showToast(context, ref, l10n.sendEmailTo(email));
  showNotice(context, l10n.addressIsInvalid, l10n.addressIsInvalidText);
}

/** Tells who opens an old link before a password is typed in vain. */
export async function passwordResetValidate(
  context: BuildContext,
  ref: Ref,
  token: string,
): Promise<void> {
  const answer = await directRequest(context, ref, {
    method: 'POST',
    path: '/api/password_reset/validate_token/',
    form: { token },
    errorType: 'passwordResetValidateError',
    hasSession: false,
    accepts: (answer) => isDone(answer) || isUnknownToken(answer),
  });
  if (answer && isUnknownToken(answer)) showUnknownToken(context);
}

export async function passwordResetConfirm(
  context: BuildContext,
  ref: Ref,
  token: string,
  password: string,
): Promise<void> {
  const answer = await directRequest(context, ref, {
    method: 'POST',
    path: '/api/password_reset/confirm/',
    form: { token, password },
    errorType: 'passwordResetConfirmError',
    hasSession: false,
    accepts: (answer) => isDone(answer) || isUnknownToken(answer) || answer.statusCode === 400,
  });
  if (answer === undefined || !context.mounted) return;
  if (isDone(answer)) void context.router.replace(LogInRoute({ isSignup: false }));
  else if (isUnknownToken(answer)) showUnknownToken(context);
  else tellRefusal(context, ref, answer.body);
}

function isDone({ statusCode, body }: HttpAnswer): boolean {
  return statusCode === 200 && body.includes('OK');
}

function isUnknownToken({ statusCode, body }: HttpAnswer): boolean {
  return statusCode === 404 && body.includes('Not found');
}

function tellRefusal(context: BuildContext, ref: Ref, body: string): void {
  const { l10n } = context;
  const messages = [
    ['"email":["Enter a valid email address."]', l10n.emailInvalid],
    ['This password is too short', l10n.passwordTooShort],
    ['This password is too common.', l10n.passwordTooCommon],
    ['This password is entirely numeric.', l10n.passwordNumericOnly],
    ['A user is already registered with this e-mail address.', l10n.emailAlreadyExists],
  ] as const;
  const message = messages.find(([reason]) => body.includes(reason))?.[1];
  if (message === undefined) showToast(context, ref, l10n.errorOccurred, { type: 'error' });
  else showToast(context, ref, message, { type: 'warning' });
}

/** The reset can't go on: whoever has read it is back at the first page. */
function showUnknownToken(context: BuildContext): void {
  if (!context.mounted) return;
  const { l10n, router } = context;
  showNotice(context, l10n.urlIsInvalid, l10n.urlIsInvalidText, () => router.popToRoot());
}

function showNotice(
  context: BuildContext,
  title: string,
  text: string,
  onPressed?: () => void,
): void {
  showAppDialog(
    context,
    () => (
      <AppOneChoiceDialog
        title={title}
        content={<p className={styles.notice}>{text}</p>}
        buttonText="OK"
        {...(onPressed && { onPressed })}
      />
    ),
    { barrierDismissible: false },
  );
}
