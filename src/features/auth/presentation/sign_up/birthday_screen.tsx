/*
 * Asks for the birthday and, depending on it, for a consent, then hands the date to finishSignUp.
 * Both answers live in providers, and whether consent is needed is derived from the date on each
 * render instead of being stored. The profile is refreshed on mount, independently of what is
 * entered.
 */
import { CakeIcon } from '@phosphor-icons/react/dist/csr/Cake';
import { refreshMyProfile } from '@/features/profile/state/my_profile';
import { useBackInterceptor, useBuildContext } from '@/router';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppCheckboxText } from '@/shared/presentation/fields/app_checkbox_text';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { isUnderEighteen } from '../../domain/sign_up_rules';
import { birthdayFlagProvider, birthdayProvider } from '../../state/sign_up_state';
import { AuthPage, Labelled } from '../auth_page';
import { BirthdayField } from './birthday_field';
import styles from './birthday_screen.module.css';
import { finishSignUp } from './finish_sign_up';

/** The last step of every sign-up. There is no way back, as the account already exists. */
export function BirthdayScreen() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const birthday = useWatch(birthdayProvider);
  // Choosing another date does not reset this: a tick stays while the checkbox is hidden and shows
  // again if consent is needed once more.
  const hasConsent = useWatch(birthdayFlagProvider);
  // Derived anew on each render, so the checkbox appears or goes as soon as another date is
  // chosen.
  const needsConsent = isUnderEighteen(birthday, new Date());
  // Returning true takes over each back step, and hasWayBack={false} below belongs with it.
  // Without the interceptor, a back gesture could still leave the page.
  useBackInterceptor(() => true);
  // The birthday is sent with the rest of the profile. If this fails, it is loaded again then.
  useOnMount(() => refreshMyProfile(ref));

  const register = () => {
    // The tick counts only if consent is needed. With needsConsent true and hasConsent false
    // nothing is sent and the toast appears; the other combinations go on to finishSignUp.
    if (!needsConsent || hasConsent) return finishSignUp(context, ref, birthday);
    showToast(context, ref, l10n.youMustBeEighteen, { type: 'warning' });
  };

  // BirthdayField reports complete, valid dates only, so a half-typed one does not reach the
  // provider and register sends the date that is shown.
  return (
    <AuthPage title={l10n.titleRegisterBirthday} hasWayBack={false}>
      <p className={styles.bonus}>
        <span className={styles.badge}>
          <CakeIcon weight="bold" />
        </span>
        {l10n.birthdayBonus}
      </p>
      <Labelled label={l10n.labelBirthday}>
        <BirthdayField
          value={birthday}
          onChanged={(date) => ref.notifier(birthdayProvider).set(date)}
        />
      </Labelled>
      <p className={styles.note}>{l10n.birthdayCheck}</p>
      {needsConsent && (
        <AppCheckboxText
          text={l10n.iHaveTheConsent}
          value={hasConsent}
          onChanged={(isGiven) => ref.notifier(birthdayFlagProvider).set(isGiven)}
          activeColor="var(--primary)"
        />
      )}
      <AppElevatedButton
        text={l10n.continueText}
        width="100%"
        height={s(48)}
        onPressed={register}
      />
    </AuthPage>
  );
}
