import type { RestrictNotificationRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppErrorContent } from '@/shared/presentation/errors/app_error_content';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { dateTime } from '@/shared/utils/relative_time';
import { useWatch } from '@/state/react';
import { restrictReasonsProvider } from '../../state/restrict_reasons';
import styles from './restrict_notification_screen.module.css';
import { RestrictionReason } from './restriction_reason';

/** Explains a warning from the list of notifications. */
export function RestrictNotificationScreen({ normalNotification }: RestrictNotificationRouteArgs) {
  const l10n = useL10n();
  const hasReasons = useWatch(restrictReasonsProvider) !== undefined;
  const { banFreezeCause, time } = normalNotification;
  return (
    <AppPage
      head={<AppBar title={l10n.notificationDetails} />}
      className={hasReasons ? styles.warning : styles.failure}
    >
      {hasReasons ? (
        <>
          <h2 className={styles.title}>{l10n.mayBeSuspendedOneLine}</h2>
          <p>{l10n.violationExplanation}</p>
          <RestrictionReason label={l10n.violationDetail} cause={banFreezeCause} />
          <time dateTime={time}>{dateTime(time, { l10n })}</time>
        </>
      ) : (
        <AppErrorContent.connectionError />
      )}
    </AppPage>
  );
}
