import { useRef, useState } from 'react';
import { useBuildContext, useForm } from '@/router';
import type { ResetPasswordRouteArgs } from '@/router/routes';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { useFailureReport } from '@/shared/presentation/use_failure_report';
import { useProviderRef } from '@/state/react';
import { validatePassword } from '../../domain/sign_up_rules';
import { AuthPage, MainAction, pressMainAction } from '../auth_page';
import { PasswordField } from '../credential_fields';
import { passwordResetConfirm, passwordResetValidate } from './password_reset';

/** The form for a new password, opened by the link in the mail. */
export function ResetPasswordPage({ token }: ResetPasswordRouteArgs) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const [password, setPassword] = useState('');
  const form = useRef<HTMLFormElement>(null);
  const report = useFailureReport();
  // Whoever has followed the link has a form to lose before anything is typed.
  useForm({ token, password }, {});
  useOnMount(() => void passwordResetValidate(context, ref, token).catch(report));

  const change = async () => {
    if (form.current?.checkValidity()) await passwordResetConfirm(context, ref, token, password);
  };

  return (
    <AuthPage title={l10n.titleResetPassword} form={form}>
      <PasswordField
        value={password}
        onChanged={setPassword}
        autoComplete="new-password"
        onFieldSubmitted={() => pressMainAction(form.current)}
        validator={(text) => validatePassword(l10n, text)}
      />
      <MainAction>
        <AppElevatedButton text={l10n.changePassword} width="100%" onPressed={change} />
      </MainAction>
    </AuthPage>
  );
}
