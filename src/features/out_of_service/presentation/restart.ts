import type { BuildContext } from '@/router';
import { getInitialRoute } from '@/splash_check';
import type { Ref } from '@/state';

/** Has the client choose its first screen again, as at a start. What was written stays open. */
export async function restart(context: BuildContext, ref: Ref): Promise<void> {
  const route = await getInitialRoute(ref);
  if (context.mounted) await context.router.app.restart([route]);
}

/** For what looks again by itself: as `restart`, but only once the client can be used. */
export async function restartIfOpen(context: BuildContext, ref: Ref): Promise<void> {
  const route = await getInitialRoute(ref);
  const isOpen = route.name !== 'MaintenanceRoute' && route.name !== 'ErrorRoute';
  if (isOpen && context.mounted) await context.router.app.restart([route]);
}
