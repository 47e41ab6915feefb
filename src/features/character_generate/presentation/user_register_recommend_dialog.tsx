/*
 * Shows a dialog whose title, explanation and button text depend on the test configuration, and
 * whose button leads to the sign-up page. The three texts are chosen together, so a variant is
 * never mixed with another.
 */
import { type BuildContext, useBuildContext } from '@/router';
import { SignUpRoute } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppDialog } from '@/shared/presentation/dialogs/app_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import styles from './user_register_recommend_dialog.module.css';

/** Invites a guest to sign up. */
export function showUserRegisterRecommendDialog(context: BuildContext): void {
  showAppDialog(context, () => <UserRegisterRecommendDialog />);
}

function UserRegisterRecommendDialog() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // Read without watching, so a change of the configuration doesn't by itself swap the texts of an
  // open dialog.
  const config = ref.read(abTestConfigProvider);
  const variants = [
    [l10n.letsRegister1, l10n.registerExplanation1, l10n.goToRegistration1],
    [l10n.letsRegister2, l10n.registerExplanation2, l10n.goToRegistration2],
    [l10n.letsRegister3, l10n.registerExplanation3, l10n.goToRegistration3],
  ] as const;
  // The setting counts from 1: a 1 picks the first row and a 3 the last. A 4, a 0 or another
  // number without a row falls back to the fourth set of texts.
  const [title, explanation, button] = variants[config.signUpDialogExplanation - 1] ?? [
    l10n.letsRegister4,
    l10n.registerExplanation4,
    l10n.goToRegistration4,
  ];

  const goToRegistration = () => {
    // Not awaited, so the event is logged when the page is opened and not when the user comes back
    // from it.
    void context.push(SignUpRoute);
    ref.read(amplitudeServiceProvider).logEvent('viewSignUpPage', {
      source: 'Character Generation',
      is_external_id_first: String(config.isExternalIDSignUpFirst),
    });
  };

  return (
    <AppDialog
      className={styles.panel}
      insetPadding={`0 ${s(24)}`}
      title={<span className={styles.title}>{title}</span>}
    >
      <p className={styles.explanation}>{explanation}</p>
      <div className={styles.action}>
        <AppElevatedButton
          text={button}
          width="100%"
          height={s(48)}
          isGradient
          onPressed={goToRegistration}
        />
      </div>
    </AppDialog>
  );
}
