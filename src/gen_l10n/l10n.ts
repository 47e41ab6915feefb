import type { en } from './en';

/** The languages that have a text table. English comes first and serves every other language. */
export const supportedLocales = ['en', 'id', 'ja', 'ko', 'ru', 'zh'] as const;

export type SupportedLocale = (typeof supportedLocales)[number];

/** Every text of the client. The English table says which there are and what they take. */
export interface L10n extends Readonly<typeof en> {
  readonly localeName: SupportedLocale;
}
