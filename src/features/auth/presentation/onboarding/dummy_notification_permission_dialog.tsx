import type { BuildContext, ModalHandle } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import styles from './dummy_notification_permission_dialog.module.css';

/** A preview of the system's permission request, with the recommended answer highlighted. */
export function showDummyNotificationPermissionDialog(context: BuildContext): ModalHandle<unknown> {
  return showAppDialog(context, () => <DummyNotificationPermission />);
}

function DummyNotificationPermission() {
  const l10n = useL10n();
  return (
    <div className={styles.alert}>
      <h2 className={styles.title}>{l10n.titleDummyPermission}</h2>
      <p className={styles.text}>{l10n.contentDummyPermission}</p>
      <div className={styles.actions}>
        <span>{l10n.buttonDeny}</span>
        <span className={styles.allow}>{l10n.buttonPermission}</span>
      </div>
    </div>
  );
}
