import { canReloadPage } from '@/platform/app_life';
import type { BuildContext } from '@/router';
import { mayResetEdit } from './dialogs/edit_reset_alert_dialog';

/**
 * Reloads the whole client, for code that a new release has replaced or that the browser doesn't ask
 * for again. False if the client can't be reached, or if its user keeps what would be lost.
 */
export async function reloadClient(context: BuildContext): Promise<boolean> {
  if (!(await canReloadPage())) return false;
  if (context.router.app.hasTouchedForm && !(await mayResetEdit(context))) return false;
  location.reload();
  return true;
}
