/*
 * Shows two pictures of the dark theme above the same LookChoice that the settings use, so a
 * choice made here is a real one. The button at the end merely closes the page and confirms
 * nothing.
 */
import { assets, inLanguage } from '@/gen/assets';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import styles from './dark_mode_onboarding_page.module.css';
import { LookChoice } from './look_choice';
import { SettingsPage } from './settings_page';

/** Introduces the dark theme, and lets people try it. */
export function DarkModeOnboardingPage() {
  const l10n = useL10n();
  const context = useBuildContext();
  // Both pictures are picked by the language of the app. Their alt texts are empty, so screen
  // readers skip them.
  const { darkmode01, darkmode02 } = assets.onboarding.darkMode;
  return (
    <SettingsPage title={l10n.darkMode}>
      <div className={styles.pictures}>
        <img src={inLanguage(darkmode01, l10n.localeName)} alt="" />
        <img src={inLanguage(darkmode02, l10n.localeName)} alt="" />
      </div>
      <LookChoice />
      <p className={styles.note}>{l10n.darkModeOnboarding2}</p>
      <AppElevatedButton text={l10n.close} width="100%" onPressed={() => context.close()} />
    </SettingsPage>
  );
}
