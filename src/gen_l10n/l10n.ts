import type { en } from './en';

/** The languages that have a text table. English comes first: it serves every other language. */
export const supportedLocales = ['en', 'id', 'ja', 'ko', 'ru', 'zh'] as const;

export type SupportedLocale = (typeof supportedLocales)[number];

/** Every text of the client. The English table says which there are and what they take. */
export interface L10n extends Readonly<Omit<typeof en, 'localeName'>> {
  readonly localeName: SupportedLocale;
}

/** What a function needs of a screen that only asks it for a text. */
export interface Texts {
  readonly l10n: L10n;
}

const tables: Record<SupportedLocale, () => Promise<L10n>> = {
  en: async () => (await import('./en')).en,
  id: async () => (await import('./id')).id,
  ja: async () => (await import('./ja')).ja,
  ko: async () => (await import('./ko')).ko,
  ru: async () => (await import('./ru')).ru,
  zh: async () => (await import('./zh')).zh,
};

/** Loads the table of one language, and only that one. */
export function lookupL10n(locale: SupportedLocale): Promise<L10n> {
  return tables[locale]();
}

/**
 * The language to speak to someone who prefers these locales, best first. Country and script do
 * not count: every Chinese locale gets the one Chinese table.
 */
export function resolveLocale(preferred: readonly string[]): SupportedLocale {
  for (const locale of preferred) {
    const language = languageOf(locale);
    const match = supportedLocales.find((supported) => supported === language);
    if (match) return match;
  }
  return supportedLocales[0];
}

function languageOf(locale: string): string | undefined {
  const language = locale.split(/[-_]/)[0]?.toLowerCase();
  // Older Android devices still report Indonesian by its withdrawn code.
  return language === 'in' ? 'id' : language;
}
