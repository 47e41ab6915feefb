import { isFrozenProvider } from '@/features/auth/state/frozen';
import { maintenanceNoticeProvider } from '@/features/out_of_service/state/maintenance_state';
import type { BuildContext } from '@/router';
import { isFloatingPIPViewProvider } from '@/shared/presentation/pip/pip_state';
import type { Ref } from '@/state';
import { isUpdateRequired } from '../launch/version_check';

/**
 * Whether a link or a push message may open a page. Not above a notice that can't be dismissed,
 * like that of a frozen account, a required update or a maintenance. Minimises a floating window
 * that fills the screen.
 */
export async function letIn(context: BuildContext, ref: Ref): Promise<boolean> {
  // Only the tabs require an update: somebody resetting a password sees it after signing in.
  const hasTabs = context.router.app.root.pages[0]?.route.name === 'RouteContainer';
  const mustUpdate = hasTabs && (await isUpdateRequired(ref));
  const isCovered = ref.read(isFrozenProvider) || ref.read(maintenanceNoticeProvider) !== undefined;
  if (mustUpdate || !context.mounted || isCovered) return false;
  ref.notifier(isFloatingPIPViewProvider).set(true);
  return true;
}
