/*
 * Shows an announcement's text and time with two buttons. One pushes the detail page with the same
 * announcement object, the other closes the dialog.
 */
import { useBuildContext } from '@/router';
import { OfficialNotificationDetailRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { dateTime } from '@/shared/utils/relative_time';
import { announcementTexts, type OfficialNotification } from '../domain/official_notification';
import { AnnouncementBody } from './announcement_body';
import styles from './official_notification.module.css';

interface Props {
  readonly officialNotification: OfficialNotification;
}

/** An announcement as a dialog. Its details open on top, and it is still open after them. */
export function OfficialNotificationDialog({ officialNotification }: Props) {
  // The context of the dialog itself, so close() below ends this dialog and not the screen under
  // it.
  const dialog = useBuildContext();
  const l10n = useL10n();
  const { title, body, link } = announcementTexts(officialNotification, l10n);
  const openDetail = () =>
    void dialog.router.push(OfficialNotificationDetailRoute({ officialNotification }));
  // The cancel slot serves as the way to the details: openDetail only pushes a route and never
  // calls close(). Unlike the detail page, the dialog passes on the link without comparing the two
  // languages.
  return (
    <AppTwoChoiceDialog
      title={title}
      content={
        <div className={styles.dialogContent}>
          <AnnouncementBody body={body} link={link} />
          <time dateTime={officialNotification.time}>
            {dateTime(officialNotification.time, { l10n })}
          </time>
        </div>
      }
      cancelText={l10n.toDetail}
      onCancel={openDetail}
      confirmText="OK"
      onConfirm={() => dialog.close()}
    />
  );
}
