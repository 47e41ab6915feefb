/*
 * Takes the code that was mailed for a sign-up and passes it on with the address and password kept
 * from the earlier step. The stored address is loaded on mount; the password is read at the moment
 * of confirming. postConfirmCode decides where to go next, while a resend leaves this screen and
 * the typed code as they are.
 */
import { ArrowClockwiseIcon } from '@phosphor-icons/react/dist/csr/ArrowClockwise';
import { useEffect, useRef, useState } from 'react';
import { useBuildContext, useForm } from '@/router';
import type { AuthenticationCodeRouteArgs } from '@/router/routes';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { latestSignIn } from '../../state/latest_sign_in';
import { pinEmailProvider, pinPasswordProvider } from '../../state/sign_up_state';
import { getSignupProcess } from '../../state/sign_up_step';
import { AuthPage, Labelled, MainAction, pressMainAction } from '../auth_page';
import styles from './authentication_code_screen.module.css';
import { postConfirmCode, postConfirmCodeResend } from './confirm_code';

/** The form for the code that was mailed to a new account's address. */
export function AuthenticationCodeScreen({ email }: AuthenticationCodeRouteArgs) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const pinEmail = useWatch(pinEmailProvider);
  // Kept as text, because a code may begin with zeros: '0042' as a number would be 42 and fail the
  // check for four characters.
  const [code, setCode] = useState('');
  const form = useRef<HTMLFormElement>(null);
  // The route's address wins; if it is empty, the stored one takes its place in the explanation
  // and for a resend.
  const address = email || pinEmail;
  // Whoever has requested an account has a form to lose before anything is typed.
  useForm({ address, code }, {});
  useEffect(() => {
    // Without a stored address the provider becomes empty rather than keeping an older value.
    ref.notifier(pinEmailProvider).set(AuthPrefsDataSource.getEmail(ref) ?? '');
    // The sign-up screen behind this one then offers to return to the code.
    return () => getSignupProcess(ref);
  }, [ref]);

  // A new attempt for each press. Its signal goes to the confirmation and to the sign-in that
  // follows.
  const confirm = () =>
    latestSignIn(ref, ({ signal }) => {
      // The password may be empty, as after a restart. postConfirmCode allows for that and sends
      // the person to the log-in screen when the sign-up can't go on without it.
      const account = { email: pinEmail, password: ref.read(pinPasswordProvider) };
      return postConfirmCode(context, ref, account, code, signal);
    });

  // The limit of four matches codeLength in confirm_code.ts. A shorter entry such as '12' is told
  // to be wrong there without a request, unless an earlier code was already accepted. Enter
  // presses the button inside MainAction, so it takes the same path as a click.
  return (
    <AuthPage title={l10n.enterPinCode} form={form}>
      <p className={styles.explanation}>
        {l10n.enterThe4digit(address, ref.read(appSettingsProvider).confirmationSender)}
      </p>
      <Labelled label={l10n.labelPinCode}>
        <AppTextFormField
          value={code}
          onChanged={setCode}
          hintText="XXXX"
          label={l10n.labelPinCode}
          keyboardType="numeric"
          autoComplete="one-time-code"
          textInputAction="done"
          onFieldSubmitted={() => pressMainAction(form.current)}
          maxLength={4}
          counterText=""
          autofocus
        />
      </Labelled>
      <div className={styles.actions}>
        <MainAction>
          <AppElevatedButton
            text={l10n.continueText}
            width="100%"
            height={s(48)}
            onPressed={confirm}
          />
        </MainAction>
        <AppOutlinedButton
          text={l10n.resendCode}
          width="100%"
          height={s(48)}
          icon={<ArrowClockwiseIcon weight="bold" />}
          isIconLeading
          onPressed={() => postConfirmCodeResend(context, ref, address)}
        />
      </div>
    </AuthPage>
  );
}
