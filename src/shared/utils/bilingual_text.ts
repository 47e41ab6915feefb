import type { Texts } from '@/gen_l10n/l10n';

/** Some of the backend's texts contain an English and a Japanese version, separated by " / ". */
export function l10nText({ l10n }: Texts, text: string): string {
  const [english = text, japanese = text] = text.split(' / ');
  return l10n.localeName === 'ja' ? japanese : english;
}

/** The same, with a line break after the first exclamation mark. */
export function themeOptionl10nText(context: Texts, text: string): string {
  return l10nText(context, text).replace(/^([^！!]*[！!])(.+)$/s, '$1\n$2');
}
