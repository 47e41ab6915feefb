import { BellIcon } from '@phosphor-icons/react/dist/csr/Bell';
import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check';
import { useState } from 'react';
import { requestNotificationPermission } from '@/features/notifications/presentation/notification_permission';
import { useBackInterceptor, useBuildContext } from '@/router';
import { type NotificationPermissionRouteArgs, RouteContainer } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { delay } from '@/shared/utils/delay';
import { useProviderRef } from '@/state/react';
import { showDummyNotificationPermissionDialog } from './dummy_notification_permission_dialog';
import styles from './notification_permission_page.module.css';

const previewTime = 500;

/** Explains notifications before the system asks for permission. */
export function NotificationPermissionPage({ isLaunch = false }: NotificationPermissionRouteArgs) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const [isAsking, setAsking] = useState(false);
  // The pages before this one are finished: Back continues without permission.
  useBackInterceptor(() => {
    void context.router.replaceAll([RouteContainer({ isLaunch })]);
    return true;
  });

  const ask = async () => {
    setAsking(true);
    const preview = showDummyNotificationPermissionDialog(context);
    await delay(previewTime);
    preview.close();
    if (!context.mounted) return;
    try {
      await requestNotificationPermission(context, ref, { isLaunch, navigate: true });
    } finally {
      setAsking(false);
    }
  };

  return (
    <main className={`${styles.page} ${isAsking ? styles.asking : ''}`}>
      <div className={styles.column}>
        <BellIcon weight="fill" className={styles.bell} />
        <h1 className={styles.title}>{l10n.titlePermissionNotification}</h1>
        <p className={styles.lead}>{l10n.sectionNotificationFeatures}</p>
        <ul className={styles.features}>
          <NotificationFeatureListItem text={l10n.valueNotificationFeature1} />
          <NotificationFeatureListItem text={l10n.valueNotificationFeature2} />
          <NotificationFeatureListItem text={l10n.valueNotificationFeature3} />
          <NotificationFeatureListItem text={l10n.valueNotificationFeature4} />
        </ul>
        <AppElevatedButton text={l10n.next} width="100%" onPressed={ask} />
      </div>
    </main>
  );
}

function NotificationFeatureListItem({ text }: { text: string }) {
  return (
    <li className={styles.feature}>
      <span className={styles.badge}>
        <CheckIcon weight="bold" />
      </span>
      {text}
    </li>
  );
}
