import { useL10n } from '@/shared/l10n/use_l10n';
import { CameraRequestDialog } from './camera_request_dialog';

/** Tells that the phone's gallery has refused a picture. */
export function RequestPermissionDialog() {
  const l10n = useL10n();
  return <CameraRequestDialog title={l10n.permissionPhoto} message={l10n.requestPhoto} />;
}
