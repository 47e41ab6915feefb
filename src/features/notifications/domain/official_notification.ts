import type { L10n } from '@/gen_l10n/l10n';

/** An announcement by the service to all users, in English and in Japanese. */
export interface OfficialNotification {
  /** Newer ones have larger ids. */
  readonly id: number;
  readonly titleEn: string;
  readonly titleJa: string;
  readonly bodyEn: string;
  readonly bodyJa: string;
  /** Empty when there is none, like `linkJa`. */
  readonly linkEn: string;
  readonly linkJa: string;
  readonly time: string;
}

/** The announcement in the user's language. */
export function announcementTexts(notification: OfficialNotification, { localeName }: L10n) {
  const { titleEn, titleJa, bodyEn, bodyJa, linkEn, linkJa } = notification;
  return localeName === 'ja'
    ? { title: titleJa, body: bodyJa, link: linkJa }
    : { title: titleEn, body: bodyEn, link: linkEn };
}
