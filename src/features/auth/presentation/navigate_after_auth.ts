import { shouldRequestNotification } from '@/features/notifications/presentation/notification_permission';
import type { BuildContext } from '@/router';
import { NotificationPermissionRoute, RouteContainer } from '@/router/routes';
import { recordFailure } from '@/shared/services/record_failure';
import type { Ref } from '@/state';

/** The last step of every sign-in: opens the tabs, after asking about notifications if needed. */
export async function navigateAfterAuth(
  context: BuildContext,
  ref: Ref,
  { isLaunch }: { readonly isLaunch: boolean },
): Promise<void> {
  // A failure of push messaging must not block the sign-in.
  const mustAsk = await shouldRequestNotification(context, ref).catch((error) =>
    recordFailure(ref, error),
  );
  // Whatever covers the screen by now: the session has begun.
  if (mustAsk) void context.router.push(NotificationPermissionRoute({ isLaunch }));
  else await context.router.replaceAll([RouteContainer({ isLaunch })]);
}
