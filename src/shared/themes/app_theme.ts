import { assets, inLanguage } from '@/gen/assets';

/** The two looks. The user chooses between them; the phone's own setting is never asked. */
export const appThemes = ['dark', 'light'] as const;

export type AppTheme = (typeof appThemes)[number];

/** The look with this stored text, or light. */
export function appThemeFrom(text: string | undefined): AppTheme {
  return appThemes.find((theme) => theme === text) ?? 'light';
}

/** What the phone's system bars are painted with. */
export const systemBarColors: Readonly<Record<AppTheme, string>> = {
  dark: '#121212',
  light: '#ffffff',
};

export function chatOnboardingImage(theme: AppTheme, localeName: string): string {
  return inLanguage(assets.chatOnboarding[theme], localeName);
}
