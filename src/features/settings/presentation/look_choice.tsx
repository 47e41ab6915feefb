/*
 * Shows the themes as a group of radio buttons with previews. A selection goes to the theme
 * notifier, and the watched provider then brings the new value back to mark the chosen option, so
 * no copy of the choice is held here.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { type AppTheme, appThemes } from '@/shared/themes/app_theme';
import { themeChoiceProvider } from '@/shared/themes/theme_choice';
import { useProviderRef, useWatch } from '@/state/react';
import styles from './look_choice.module.css';

/** Selects the colour theme, each option being a small preview of a screen. */
export function LookChoice() {
  const ref = useProviderRef();
  const l10n = useL10n();
  const chosen = useWatch(themeChoiceProvider);
  const choose = (theme: AppTheme) => ref.notifier(themeChoiceProvider).setTheme(theme);
  // toReversed returns a new array, so the shared appThemes keeps its order. Each preview has its
  // own data-theme and can differ from the active theme, and it is hidden from screen readers,
  // which leaves the translated theme name as the label.
  return (
    <fieldset className={styles.looks}>
      <legend className={styles.legend}>{l10n.darkMode}</legend>
      {appThemes.toReversed().map((theme) => (
        <label key={theme} className={styles.look}>
          <span className={styles.screen} data-theme={theme} aria-hidden="true">
            <span className={styles.bar} />
            <span className={styles.picture} />
            <span className={styles.line} />
            <span className={styles.shortLine} />
            <span className={styles.button} />
          </span>
          <span className={styles.choice}>
            <input
              type="radio"
              name="theme"
              className={styles.radio}
              checked={theme === chosen}
              onChange={() => choose(theme)}
            />
            {l10n[theme]}
          </span>
        </label>
      ))}
    </fieldset>
  );
}
