import { useRef, useState } from 'react';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { useProviderRef } from '@/state/react';
import { AuthPage, Labelled, MainAction, pressMainAction } from '../auth_page';
import { passwordResetSend } from './password_reset';

/** Asks for the mail whose link leads to the new password. */
export function SendPasswordResetEmailPage() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const [email, setEmail] = useState('');
  const form = useRef<HTMLFormElement>(null);

  const send = async () => {
    if (form.current?.checkValidity()) await passwordResetSend(context, ref, email);
  };

  return (
    <AuthPage title={l10n.titleResetPassword} form={form}>
      <Labelled label={l10n.email}>
        <AppTextFormField
          value={email}
          onChanged={setEmail}
          hintText={l10n.exEmail}
          label={l10n.email}
          keyboardType="email"
          autoComplete="username"
          textInputAction="send"
          onFieldSubmitted={() => pressMainAction(form.current)}
          validator={(text) => (text === '' ? l10n.pleaseEnterSomeText : undefined)}
          autofocus
        />
      </Labelled>
      <MainAction>
        <AppElevatedButton text={l10n.send} width="100%" onPressed={send} />
      </MainAction>
    </AuthPage>
  );
}
