import { useRef, useState } from 'react';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { useProviderRef } from '@/state/react';
import { AuthPage, MainAction, pressMainAction } from '../auth_page';
import { EmailField } from '../credential_fields';
import { passwordResetSend } from './password_reset';

/** Requests a mail with a link to reset the password. */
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
      <EmailField
        value={email}
        onChanged={setEmail}
        textInputAction="send"
        onFieldSubmitted={() => pressMainAction(form.current)}
        validator={(text) => (text === '' ? l10n.pleaseEnterSomeText : undefined)}
        autofocus
      />
      <MainAction>
        <AppElevatedButton text={l10n.send} width="100%" onPressed={send} />
      </MainAction>
    </AuthPage>
  );
}
