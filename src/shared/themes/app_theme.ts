import { assets, inLanguage } from '@/gen/assets';

/** The two colour themes. The user chooses one; the phone's own setting is ignored. */
export const appThemes = ['dark', 'light'] as const;

export type AppTheme = (typeof appThemes)[number];

/** The theme with this stored name; light by default. */
export function appThemeFrom(text: string | undefined): AppTheme {
  return appThemes.find((theme) => theme === text) ?? 'light';
}

/** The colours of the phone's system bars. */
export const systemBarColors: Readonly<Record<AppTheme, string>> = {
  dark: '#121212',
  light: '#ffffff',
};

export function chatOnboardingImage(theme: AppTheme, localeName: string): string {
  return inLanguage(assets.chatOnboarding[theme], localeName);
}
