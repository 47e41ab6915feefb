import type { BuildContext } from '@/router';
import { LogInRoute } from '@/router/routes';
import { whenMade } from '@/shared/network/make_once';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import type { CredentialRefusal } from '../../data/credential_refusal';
import {
  requestResetLink,
  setNewPassword,
  validateResetToken,
} from '../../data/password_reset_requests';
import styles from './password_reset.module.css';

export async function passwordResetSend(
  context: BuildContext,
  ref: Ref,
  email: string,
): Promise<void> {
  const accept = context.form.markSent();
  const isSent = await requestResetLink(ref, email);
  if (!context.expectsOutcome) return;
  const { l10n } = context;
  if (isSent) {
    accept();
    return showToast(context, ref, l10n.sendEmailTo(email));
  }
  showNotice(context, l10n.addressIsInvalid, l10n.addressIsInvalidText);
}

/** Reports an expired link before the person types a password. */
export async function passwordResetValidate(
  context: BuildContext,
  ref: Ref,
  token: string,
): Promise<void> {
  const answer = await orErrorScreen(context, validateResetToken(ref, token));
  if (answer.kind === 'unknownToken') showUnknownToken(context);
}

export async function passwordResetConfirm(
  context: BuildContext,
  ref: Ref,
  token: string,
  password: string,
): Promise<void> {
  const accept = context.form.markSent();
  const outcome = await setNewPassword(ref, token, password);
  whenMade(outcome, (answer) => {
    if (!context.expectsOutcome) return;
    if (answer.kind === 'unknownToken') showUnknownToken(context);
    else if (answer.kind === 'refused') tellRefusal(context, ref, answer.reason);
    else if (accept() && context.isCurrent) {
      void context.router.replace(LogInRoute({ isSignup: false }));
    } else showToast(context, ref, context.l10n.settingsUpdated);
  });
  await orErrorScreen(context, outcome);
}

function tellRefusal(context: BuildContext, ref: Ref, reason: CredentialRefusal | undefined): void {
  const { l10n } = context;
  const messages = {
    invalidEmail: l10n.emailInvalid,
    passwordTooShort: l10n.passwordTooShort,
    passwordTooCommon: l10n.passwordTooCommon,
    passwordNumeric: l10n.passwordNumericOnly,
    emailTaken: l10n.emailAlreadyExists,
  };
  if (reason === undefined) showToast(context, ref, l10n.errorOccurred, { type: 'error' });
  else showToast(context, ref, messages[reason], { type: 'warning' });
}

/** The reset can't continue: closing the notice also leaves the pages that led to it. */
function showUnknownToken(context: BuildContext): void {
  if (!context.mounted) return;
  const { l10n } = context;
  showNotice(context, l10n.urlIsInvalid, l10n.urlIsInvalidText, () => context.endRoad());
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
