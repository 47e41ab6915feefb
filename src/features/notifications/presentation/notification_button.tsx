import { BellIcon } from '@phosphor-icons/react/dist/csr/Bell';
import { useBuildContext } from '@/router';
import { NotificationRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { CountBadge } from '@/shared/presentation/layout/count_badge';
import { appNotificationBadgeCountProvider } from '@/shared/services/app_badge_counter';
import { useWatch } from '@/state/react';
import styles from './notification_button.module.css';

/** The bell that opens the notifications. */
export function NotificationButton() {
  const { router } = useBuildContext();
  const l10n = useL10n();
  const count = useWatch(appNotificationBadgeCountProvider);
  return (
    <AppIconButton
      icon={
        <span className={styles.bell}>
          <BellIcon weight="bold" />
          <CountBadge count={count} className={styles.badge} />
        </span>
      }
      label={count > 0 ? `${l10n.notifications} (${count})` : l10n.notifications}
      onPressed={() => void router.push(NotificationRoute)}
    />
  );
}
