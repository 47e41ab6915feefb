import type { AppRoute, BuildContext } from '@/router';
import { getInitialRoute } from '@/splash_check';
import type { Ref } from '@/state';

/**
 * Has the client choose its first screen again, as at a start. If anything was written, this only
 * leads back from the notice, so that its user can go on.
 */
export async function restart(context: BuildContext, ref: Ref): Promise<void> {
  const route = await getInitialRoute(ref);
  await leaveFor(context, route);
}

/** For what looks again by itself: as `restart`, but only once the client can be used. */
export async function restartIfOpen(context: BuildContext, ref: Ref): Promise<void> {
  const route = await getInitialRoute(ref);
  const isOpen = route.name !== 'MaintenanceRoute' && route.name !== 'ErrorRoute';
  if (isOpen) await leaveFor(context, route);
}

export async function leaveFor(context: BuildContext, route: AppRoute): Promise<void> {
  if (!context.mounted) return;
  await context.router.app.restart([route]);
  context.close();
}
