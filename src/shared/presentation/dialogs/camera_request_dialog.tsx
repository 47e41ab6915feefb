import { canOpenDeviceSettings, openDeviceSettings } from '@/platform/device_settings';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppDialog } from './app_dialog';
import styles from './camera_request_dialog.module.css';

interface Props {
  readonly title: string;
  readonly message: string;
}

/** Explains that the device denies a permission, and opens the settings that grant it. */
export function CameraRequestDialog({ title, message }: Props) {
  const l10n = useL10n();
  const dialog = useBuildContext();
  return (
    <AppDialog
      radius={14}
      className={styles.alert}
      title={<span className={styles.title}>{title}</span>}
    >
      <p className={styles.message}>{message}</p>
      <div className={styles.actions}>
        <button type="button" className={styles.action} onClick={() => dialog.close()}>
          {l10n.close}
        </button>
        {canOpenDeviceSettings() && (
          <button type="button" className={styles.action} onClick={openDeviceSettings}>
            {l10n.openSetting}
          </button>
        )}
      </div>
    </AppDialog>
  );
}
