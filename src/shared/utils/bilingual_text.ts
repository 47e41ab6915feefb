import type { BuildContext } from '@/router';

type Texts = Pick<BuildContext, 'l10n'>;

/** Some texts of the backend hold an English and a Japanese version, with " / " between them. */
export function l10nText({ l10n }: Texts, text: string): string {
  const [english = text, japanese = text] = text.split(' / ');
  return l10n.localeName === 'ja' ? japanese : english;
}

/** The same, on two lines: the first ends with the first exclamation mark. */
export function themeOptionl10nText(context: Texts, text: string): string {
  return l10nText(context, text).replace(/^([^！!]*[！!])(.+)$/s, '$1\n$2');
}
