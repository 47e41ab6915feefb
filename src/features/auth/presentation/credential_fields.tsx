/*
 * Provides the labelled fields for an address and a password, with the same text as visible label
 * and as the field's own. The caller supplies the rest, such as the value.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import {
  AppTextFormField,
  type AppTextFormFieldProps,
} from '@/shared/presentation/fields/app_text_form_field';
import { Labelled } from './auth_page';

/**
 * Both texts are left out because each field sets its own from the translations.
 */
type Props = Omit<AppTextFormFieldProps, 'hintText' | 'label'>;

export function EmailField(props: Props) {
  const l10n = useL10n();
  return (
    <Labelled label={l10n.email}>
      <AppTextFormField
        hintText={l10n.exEmail}
        label={l10n.email}
        keyboardType="email"
        autoComplete="username"
        textInputAction="next"
        {...props}
      />
    </Labelled>
  );
}

/**
 * The caller's props are spread last, so they win over the defaults, as in `EmailField`.
 */
export function PasswordField(props: Props) {
  const l10n = useL10n();
  return (
    <Labelled label={l10n.password}>
      <AppTextFormField
        hintText={l10n.inputText}
        label={l10n.password}
        textInputAction="done"
        isPassword
        {...props}
      />
    </Labelled>
  );
}
