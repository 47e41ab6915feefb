import { superUserProvider } from '@/features/profile/state/super_user_provider';
import type { BuildContext } from '@/router';
import type { MaintenanceRouteArgs } from '@/router/routes';
import type { Ref } from '@/state';
import { requestServiceStatus } from '../data/service_status';
import { maintenanceNoticeProvider } from '../state/maintenance_state';
import { MaintenanceScreen } from './maintenance_screen';

/**
 * Called before a picture is made. Returns false during a maintenance. Its notice then covers the
 * client until the service is back, and leaves all pages as they are.
 */
export async function maintenanceCheck(context: BuildContext, ref: Ref): Promise<boolean> {
  const notice = await currentNotice(ref);
  if (notice === undefined) return true;
  if (context.mounted) coverClient(context, ref, notice);
  return false;
}

async function currentNotice(ref: Ref): Promise<MaintenanceRouteArgs | undefined> {
  const status = await requestServiceStatus(ref);
  return status.kind === 'closed' && isMaintenanceOn(ref) ? status.notice : undefined;
}

/** Staff may use the service while it is closed to everybody else. */
function isMaintenanceOn(ref: Ref): boolean {
  return !ref.read(superUserProvider);
}

function coverClient({ router }: BuildContext, ref: Ref, notice: MaintenanceRouteArgs): void {
  if (ref.read(maintenanceNoticeProvider) !== undefined) return;
  // Above the floating window too, and above whatever opens meanwhile.
  const layer = router.app.client.overlay.insert(() => <MaintenanceScreen {...notice} />, {
    onBack: () => true,
    backSteps: () => 1,
  });
  const close = () => {
    layer.close();
    ref.notifier(maintenanceNoticeProvider).set(undefined);
  };
  const recheck = async () => {
    if ((await currentNotice(ref)) === undefined) close();
  };
  ref.notifier(maintenanceNoticeProvider).set({ recheck, close });
}
