import { preferenceProvider } from '@/shared/config/preference_provider';
import { Notifier, notifierProvider } from '@/state';
import { type AppTheme, appThemeFrom } from './app_theme';

const storedKey = 'theme';

class ThemeChoice extends Notifier<AppTheme> {
  build(): AppTheme {
    return appThemeFrom(this.ref.watch(preferenceProvider).getText(storedKey));
  }

  setTheme(theme: AppTheme): void {
    void this.ref.read(preferenceProvider).set(storedKey, theme);
    this.state = theme;
  }
}

export const themeChoiceProvider = notifierProvider(() => new ThemeChoice(), {
  name: 'themeChoiceProvider',
});
