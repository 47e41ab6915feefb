import { characterPromptOptionsProvider } from '@/features/character_generate/state/character_prompt_options';
import { assets, inLanguage, type LanguageVariants } from '@/gen/assets';
import type { L10n } from '@/gen_l10n/l10n';
import { useBackInterceptor, useBuildContext } from '@/router';
import { LogInRoute } from '@/router/routes';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { AppPageView, usePageController } from '@/shared/presentation/layout/app_page_view';
import { CustomPageIndicator } from '@/shared/presentation/layout/custom_page_indicator';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { themeChoiceProvider } from '@/shared/themes/theme_choice';
import { useProviderRef, useWatch } from '@/state/react';
import { LineDivider, TextLink } from '../auth_page';
import { startAsGuest } from '../start_as_guest';
import styles from './onboarding_page.module.css';

/** The first screen for everybody who isn't signed in. */
export function OnboardingPage() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const theme = useWatch(themeChoiceProvider);
  const controller = usePageController();
  const pages = introduction(l10n);
  useBackInterceptor(() => true);
  useOnMount(() => ref.read(amplitudeServiceProvider).logEvent('install'));

  return (
    <main className={styles.page}>
      <h1 className={styles.header}>
        <img className={styles.icon} src={assets.serviceIcon} alt="" />
        <img className={styles.logo} src={assets.logoRemoveBackground} alt="Velmora" />
      </h1>
      <AppPageView controller={controller}>
        {pages.map(({ picture, text }) => (
          <section key={text} className={styles.introduction}>
            <img className={styles.picture} src={picture} alt="" draggable={false} />
            <p className={styles.text}>{text}</p>
          </section>
        ))}
      </AppPageView>
      <CustomPageIndicator
        controller={controller}
        count={pages.length}
        dotSize={8}
        spacing={4}
        isDarkStyle={theme === 'dark'}
      />
      <div className={styles.panel}>
        <p className={styles.label}>{l10n.firstVisiterShould}</p>
        <GuestEntry />
        <LineDivider text={l10n.youHaveAccountAlready} />
        <TextLink
          text={l10n.loginHere}
          onTap={() => void context.push(LogInRoute({ isSignup: false }))}
        />
      </div>
    </main>
  );
}

/** Loads the catalogue while the guest reads, so that the design screen opens without a wait. */
function GuestEntry() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const catalogue = useWatch(characterPromptOptionsProvider);
  return (
    <div className={styles.entry}>
      {catalogue.kind === 'loading' && <AppCircularProgressIndicator radius={14} strokeWidth={4} />}
      {catalogue.kind === 'error' && (
        <>
          <p role="alert" className={styles.failure}>
            {l10n.errorOccurred}
            <span className={styles.cause}>{String(catalogue.error)}</span>
          </p>
          <AppElevatedButton
            text={l10n.reload}
            width="100%"
            onPressed={() => ref.invalidate(characterPromptOptionsProvider)}
          />
        </>
      )}
      {catalogue.kind === 'data' && (
        <AppElevatedButton
          text={l10n.createOCFirst}
          width="100%"
          height="100%"
          isGradient
          onPressed={() => startAsGuest(context, ref)}
        />
      )}
    </div>
  );
}

function introduction(l10n: L10n) {
  const { signUp } = assets.onboarding;
  const picture = (variants: LanguageVariants) => inLanguage(variants, l10n.localeName);
  return [
    { picture: signUp.onboarding01, text: l10n.signUpOnboarding1 },
    { picture: picture(signUp.onboarding02), text: l10n.signUpOnboarding2 },
    { picture: picture(signUp.onboarding03), text: l10n.signUpOnboarding3 },
    { picture: picture(signUp.onboarding04), text: l10n.signUpOnboarding4 },
    { picture: picture(signUp.onboarding05), text: l10n.signUpOnboarding5 },
  ];
}
