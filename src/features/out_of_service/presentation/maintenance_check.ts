import type { BuildContext } from '@/router';
import { MaintenanceRoute, RouteContainer } from '@/router/routes';
import type { Ref } from '@/state';
import { requestServiceStatus } from '../data/service_status';
import { isMaintenanceOn } from '../state/maintenance';
import { notInMaintenanceProvider } from '../state/maintenance_state';

const recheckAfter = 300_000;

/**
 * Called before a picture is made. Returns false during a maintenance, and opens its screen. With
 * `startTimer` the client keeps checking, and opens the tabs when the service is back.
 */
export async function maintenanceCheck(
  context: BuildContext,
  ref: Ref,
  startTimer: boolean,
): Promise<boolean> {
  const status = await requestServiceStatus(ref);
  if (status.kind !== 'closed' || !isMaintenanceOn(ref)) return true;
  if (!context.mounted) return false;

  const { router } = context;
  if (ref.read(notInMaintenanceProvider)) {
    ref.notifier(notInMaintenanceProvider).set(false);
    await router.replaceAll([MaintenanceRoute(status.notice)]);
  }
  if (startTimer) waitForEnd(router.app.client.root.top!.context, ref);
  return false;
}

function waitForEnd(context: BuildContext, ref: Ref): void {
  const timer = setInterval(async () => {
    if (!context.mounted) {
      clearInterval(timer);
      return;
    }
    if (ref.read(notInMaintenanceProvider)) return;
    // A failed check is ignored: the next one follows soon.
    if (!(await maintenanceCheck(context, ref, false).catch(() => false))) return;
    clearInterval(timer);
    if (context.mounted) leaveMaintenance(context, ref);
  }, recheckAfter);
}

/** Opens the tabs from scratch, with no earlier page left behind them. */
export function leaveMaintenance(context: BuildContext, ref: Ref): void {
  ref.notifier(notInMaintenanceProvider).set(true);
  void context.router.replaceAll([RouteContainer({ isLaunch: false })]);
}
