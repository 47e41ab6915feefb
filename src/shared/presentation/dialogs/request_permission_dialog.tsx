import { useL10n } from '@/shared/l10n/use_l10n';
import { CameraRequestDialog } from './camera_request_dialog';

/** Explains that the device denied access to its gallery. */
export function RequestPermissionDialog() {
  const l10n = useL10n();
  return <CameraRequestDialog title={l10n.permissionPhoto} message={l10n.requestPhoto} />;
}
