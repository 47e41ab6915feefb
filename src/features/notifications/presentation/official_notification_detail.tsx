/*
 * Shows one announcement as a full page, in the texts that announcementTexts picks for the current
 * language. The announcement comes in as a prop, so nothing is fetched here.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { dateTime } from '@/shared/utils/relative_time';
import { announcementTexts, type OfficialNotification } from '../domain/official_notification';
import { AnnouncementBody } from './announcement_body';
import styles from './official_notification.module.css';

interface Props {
  readonly officialNotification: OfficialNotification;
}

export function OfficialNotificationDetail({ officialNotification }: Props) {
  const l10n = useL10n();
  const { linkEn, linkJa, time } = officialNotification;
  const { title, body, link } = announcementTexts(officialNotification, l10n);
  // The page shows a link only if both languages have one.
  const hasLinks = linkEn !== '' && linkJa !== '';
  // With a linkEn but no linkJa, hasLinks is false and the body gets no link, even if the reader's
  // own language has one.
  return (
    <AppPage head={<AppBar title={l10n.notificationDetails} />} className={styles.detail}>
      <h2 className={styles.detailTitle}>{title}</h2>
      <AnnouncementBody body={body} link={hasLinks ? link : ''} />
      <time dateTime={time}>{dateTime(time, { l10n })}</time>
    </AppPage>
  );
}
