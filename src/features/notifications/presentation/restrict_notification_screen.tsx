/*
 * Turns the cause stored in a notification into a readable reason. The reasons come from a watched
 * provider, so the screen moves by itself from the indicator to the warning or to the connection
 * error. The notification comes in through the route.
 */
import { restrictReasonsProvider } from '@/features/auth/state/restrict_reasons';
import type { RestrictNotificationRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppErrorContent } from '@/shared/presentation/errors/app_error_content';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { dateTime } from '@/shared/utils/relative_time';
import { useWatch } from '@/state/react';
import styles from './restrict_notification_screen.module.css';

/** Explains a warning that stands in the list of notifications. */
export function RestrictNotificationScreen({ normalNotification }: RestrictNotificationRouteArgs) {
  const l10n = useL10n();
  const reasons = useWatch(restrictReasonsProvider);
  // Goes by the kind alone, so the indicator also replaces reasons that are being reloaded. With
  // this case gone, the error check below leaves only a value that can be read.
  if (reasons.kind === 'loading') {
    return (
      <main className={styles.waiting}>
        <AppCircularProgressIndicator radius={16} strokeWidth={4} />
      </main>
    );
  }
  const { banFreezeCause, time } = normalNotification;
  const moment = time.toISOString();
  // The reasons are looked up by text, hence String(). A cause without an entry gives undefined,
  // which React renders as nothing, so the label then stands alone.
  return (
    <div className={styles.page}>
      <AppBar title={l10n.notificationDetails} />
      {reasons.kind === 'error' ? (
        <main className={styles.waiting}>
          <AppErrorContent.connectionError />
        </main>
      ) : (
        <main className={styles.warning}>
          <h2 className={styles.title}>{l10n.mayBeSuspendedOneLine}</h2>
          <p>{l10n.violationExplanation}</p>
          <p>
            {l10n.violationDetail}: {reasons.value.get(String(banFreezeCause))}
          </p>
          <time dateTime={moment}>{dateTime(moment, { l10n })}</time>
        </main>
      )}
    </div>
  );
}
