import { EnvelopeSimpleIcon } from '@phosphor-icons/react/dist/csr/EnvelopeSimple';
import { useEffect, useRef, useState } from 'react';
import { useBuildContext } from '@/router';
import { AuthenticationCodeRoute, LogInRoute } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { validateEmail, validatePassword } from '../../domain/sign_up_rules';
import { latestSignIn } from '../../state/latest_sign_in';
import { emailControllerProvider, passwordControllerProvider } from '../../state/sign_up_state';
import { getSignupProcess, signUpProcessProvider, signUpSteps } from '../../state/sign_up_step';
import { AuthPage, LineDivider, MainAction, pressMainAction, TextLink } from '../auth_page';
import { EmailField, PasswordField } from '../credential_fields';
import { ExternalIdButtons } from '../sign_in/external_id_buttons';
import { postSignup } from './post_signup';
import styles from './sign_up_screen.module.css';
import { TermsAndPolicyText } from './terms_and_policy_text';
import { validateInviteCode } from './validate_invite_code';

export function SignUpScreen() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const email = useWatch(emailControllerProvider);
  const password = useWatch(passwordControllerProvider);
  const form = useRef<HTMLFormElement>(null);
  const [acceptedCount, setAcceptedCount] = useState(0);
  useEffect(() => getSignupProcess(ref), [ref]);

  const signUp = async () => {
    if (!(await validateInviteCode(context, ref)) || !form.current?.checkValidity()) return;
    await latestSignIn(ref, async ({ signal }) => {
      const isAccepted = await context.hold(postSignup(context, ref, email, password, signal));
      if (!isAccepted) return;
      ref.notifier(passwordControllerProvider).set('');
      setAcceptedCount((count) => count + 1);
    });
  };

  const fields = (
    <>
      <EmailField
        value={email}
        onChanged={(text) => ref.notifier(emailControllerProvider).set(text)}
        autoComplete="email"
        validator={(text) => validateEmail(l10n, text)}
      />
      <PasswordField
        // A new key after a sign-up: the emptied field must not show an error.
        key={acceptedCount}
        value={password}
        onChanged={(text) => ref.notifier(passwordControllerProvider).set(text)}
        autoComplete="new-password"
        onFieldSubmitted={() => pressMainAction(form.current)}
        validator={(text) => validatePassword(l10n, text)}
        autovalidateMode="onUserInteraction"
      />
    </>
  );
  const externalIds = <ExternalIdButtons mayStart={() => validateInviteCode(context, ref)} />;
  const button = { text: l10n.continueWithEmail, width: '100%', height: s(48) };

  return (
    <AuthPage title={l10n.newRegistration} form={form}>
      {ref.read(abTestConfigProvider).isExternalIDSignUpFirst ? (
        <>
          <h2 className={styles.heading}>{l10n.startAdventureWithCharacter}</h2>
          {externalIds}
          <LineDivider text={l10n.or} />
          {fields}
          <MainAction>
            <AppOutlinedButton
              {...button}
              icon={<EnvelopeSimpleIcon weight="bold" className={styles.icon} />}
              isIconLeading
              onPressed={signUp}
            />
          </MainAction>
          <TermsAndPolicyText />
          <NextStep />
        </>
      ) : (
        <>
          {fields}
          <TermsAndPolicyText />
          <MainAction>
            <AppElevatedButton {...button} onPressed={signUp} />
          </MainAction>
          <NextStep />
          <LineDivider text={l10n.continueWith(l10n.externalId)} />
          {externalIds}
        </>
      )}
    </AuthPage>
  );
}

/** A link back to the form for the code, or to the log-in for people with an account. */
function NextStep() {
  const { router } = useBuildContext();
  const l10n = useL10n();
  const isCodePending = useWatch(signUpProcessProvider) === signUpSteps.codePending;
  if (!isCodePending) {
    const logIn = () => void router.push(LogInRoute({ isSignup: false }));
    return <TextLink text={l10n.loginHere} onTap={logIn} />;
  }
  return (
    <AppOutlinedButton
      text={l10n.redoAuthentication}
      width="100%"
      height={s(48)}
      onPressed={() => void router.push(AuthenticationCodeRoute({ email: '' }))}
    />
  );
}
