/*
 * Lets a person log in with a password, go on as a guest or use an external account. The typed
 * texts live in shared providers instead of local state, so other steps of the sign-up can fill
 * them in. The button and Enter in the password field lead to the same log-in, which postLogin
 * carries out.
 */
import { useRef } from 'react';
import { useBuildContext } from '@/router';
import { SendPasswordResetEmailRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { latestSignIn } from '../../state/latest_sign_in';
import { emailControllerProvider, passwordControllerProvider } from '../../state/sign_up_state';
import { AuthPage, LineDivider, MainAction, pressMainAction, TextLink } from '../auth_page';
import { EmailField, PasswordField } from '../credential_fields';
import { startAsGuest } from '../start_as_guest';
import { ExternalIdButtons } from './external_id_buttons';
import styles from './log_in_screen.module.css';
import { postLogin } from './post_login';

interface Props {
  /** Whether this log-in continues a sign-up whose code was just accepted. */
  readonly isSignup: boolean;
}

export function LogInScreen({ isSignup }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // postConfirmCode sets this provider before it opens the screen with isSignup, so the address is
  // already filled in then.
  const email = useWatch(emailControllerProvider);
  const password = useWatch(passwordControllerProvider);
  // Shared by AuthPage and pressMainAction, which uses it to press the button when Enter is hit in
  // the password field.
  const form = useRef<HTMLFormElement>(null);

  // Sends the texts of the current render. isSignup goes along because postLogin reports to
  // analytics for a continued sign-up only.
  const logIn = () =>
    latestSignIn(ref, ({ signal }) =>
      postLogin(context, ref, { email, password, isSignup }, signal),
    );

  // The button has holds off; postLogin calls context.hold itself, once a session is granted. Both
  // guest links do the same, but the first appears only while a sign-up is being continued.
  return (
    <AuthPage title={l10n.logIn} form={form}>
      <EmailField
        value={email}
        onChanged={(text) => ref.notifier(emailControllerProvider).set(text)}
        autofocus
      />
      <div className={styles.password}>
        <PasswordField
          value={password}
          onChanged={(text) => ref.notifier(passwordControllerProvider).set(text)}
          autoComplete="current-password"
          onFieldSubmitted={() => pressMainAction(form.current)}
        />
        <TextLink
          text={l10n.forgotPassword}
          onTap={() => void context.push(SendPasswordResetEmailRoute)}
        />
      </div>
      <MainAction>
        <AppElevatedButton
          text={l10n.logIn}
          width="100%"
          height={s(48)}
          onPressed={logIn}
          holds={false}
        />
      </MainAction>
      {isSignup && <TextLink text={l10n.reSignUp} onTap={() => startAsGuest(context, ref)} />}
      <TextLink
        text={l10n.letsGenerateCharacterWhenLaunch}
        onTap={() => startAsGuest(context, ref)}
      />
      <LineDivider text={l10n.continueWith(l10n.externalId)} />
      <ExternalIdButtons />
    </AuthPage>
  );
}
