/*
 * Renders an announcement as one button with its time, title and body. A press pushes the detail
 * page and hands it the whole announcement, so that page needs no request for it.
 */
import { useBuildContext } from '@/router';
import { OfficialNotificationDetailRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { dateTime } from '@/shared/utils/relative_time';
import { announcementTexts, type OfficialNotification } from '../domain/official_notification';
import styles from './official_notification.module.css';

interface Props {
  readonly officialNotification: OfficialNotification;
}

/** A row of the list of announcements. */
export function OfficialNotificationItem({ officialNotification }: Props) {
  const { router } = useBuildContext();
  const l10n = useL10n();
  const { title, body } = announcementTexts(officialNotification, l10n);
  // Line breaks are cut from the body without a space in their place, so "one\r\ntwo" becomes
  // "onetwo". The detail page gets the body unchanged.
  return (
    <button
      type="button"
      className={styles.item}
      onClick={() => router.push(OfficialNotificationDetailRoute({ officialNotification }))}
    >
      <time dateTime={officialNotification.time}>
        {dateTime(officialNotification.time, { l10n })}
      </time>
      <span className={styles.itemTitle}>{title}</span>
      <span className={styles.itemBody}>{body.replace(/\r?\n/g, '')}</span>
    </button>
  );
}
