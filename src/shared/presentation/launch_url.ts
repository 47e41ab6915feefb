import { openUrl } from '@/platform/open_url';
import type { BuildContext } from '@/router';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { mayResetEdit } from './dialogs/edit_reset_alert_dialog';

/** Opens a web page outside the client, despite the name, and tells the user if that fails. */
export async function launchInApp(
  context: BuildContext,
  ref: Ref,
  address: string,
  open = openUrl,
): Promise<void> {
  const { app } = context.router;
  const mayReplace = () => !app.hasUnsentWork || mayResetEdit(context);
  if ((await open(address, mayReplace)) || !context.mounted) return;
  showToast(context, ref, context.l10n.invalidURL, { type: 'error' });
}
