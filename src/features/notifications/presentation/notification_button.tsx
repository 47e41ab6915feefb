import { BellIcon } from '@phosphor-icons/react/dist/csr/Bell';
import { useBuildContext } from '@/router';
import { NotificationRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { CountBadge } from '@/shared/presentation/layout/count_badge';
import { useProviderRef, useWatch } from '@/state/react';
import { newOfficialNotificationProvider } from '../state/new_official_notification';
import { unreadNotificationCountProvider } from '../state/unread_notification_count';
import styles from './notification_button.module.css';

/** The bell that opens the notifications. */
export function NotificationButton() {
  const { router } = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const count = useWatch(unreadNotificationCountProvider);
  return (
    <AppIconButton
      icon={
        <span className={styles.bell}>
          <BellIcon weight="bold" />
          <CountBadge count={count} className={styles.badge} />
        </span>
      }
      label={count > 0 ? `${l10n.notifications} (${count})` : l10n.notifications}
      onPressed={() => {
        ref.notifier(newOfficialNotificationProvider).set(false);
        void router.push(NotificationRoute);
      }}
    />
  );
}
