/**
 * Holds the languages a character can speak and converts between the client's names, the service's
 * codes and the labels to show. The table is the single source: `LanguageName`, `languageNames`
 * and the lookups derive from it, so a new entry reaches them all.
 */
const languages = {
  japanese: { code: 'ja', displayedName: '日本語' },
  english: { code: 'en', displayedName: 'English' },
  simplifiedChinese: { code: 'zh-CN', displayedName: '简体中文' },
  traditionalChinese: { code: 'zh-TW', displayedName: '繁體中文' },
  korean: { code: 'ko', displayedName: '한국어' },
  thai: { code: 'th', displayedName: 'ภาษาไทย' },
  hindi: { code: 'hi', displayedName: 'हिन्दी' },
  romanian: { code: 'ro', displayedName: 'Română' },
  indonesian: { code: 'id', displayedName: 'Bahasa Indonesia' },
  spanish: { code: 'es', displayedName: 'Español' },
  french: { code: 'fr', displayedName: 'Français' },
  portuguese: { code: 'pt', displayedName: 'Português' },
} as const;

/** A language in which a character can speak. */
export type LanguageName = keyof typeof languages;

/**
 * Keeps the order of the table, so moving an entry there changes the order here.
 */
export const languageNames = Object.keys(languages) as readonly LanguageName[];

/**
 * Only an exact code matches: "zh-TW" is found, "zh" and undefined are not.
 */
function nameOf(code: string | undefined): LanguageName | undefined {
  return languageNames.find((name) => languages[name].code === code);
}

export const Language = {
  // Falls back to Japanese, so an unknown code is lost when the name is turned back: "xx" becomes
  // "ja".
  codeToName: (code: string | undefined): LanguageName => nameOf(code) ?? 'japanese',
  nameToCode: (name: LanguageName): string => languages[name].code,
  nameToDisplayedName: (name: LanguageName): string => languages[name].displayedName,
  codeToDisplayedName(code: string | undefined): string {
    const name = nameOf(code);
    // No fallback to Japanese here: an unknown or missing code is shown as not set.
    return name === undefined ? '未設定' : languages[name].displayedName;
  },
};
