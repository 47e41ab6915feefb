import { shouldRequestNotification } from '@/features/notifications/presentation/notification_permission';
import type { BuildContext } from '@/router';
import { NotificationPermissionRoute, RouteContainer } from '@/router/routes';
import { recordFailure } from '@/shared/services/record_failure';
import type { Ref } from '@/state';

/** Where every sign-in ends: in the tab shell, by way of the question about notifications. */
export async function navigateAfterAuth(
  context: BuildContext,
  ref: Ref,
  { isLaunch }: { readonly isLaunch: boolean },
): Promise<void> {
  // Push messaging that fails keeps nobody out.
  const mustAsk = await shouldRequestNotification(context, ref).catch((error) =>
    recordFailure(ref, error),
  );
  if (!context.mounted) return;
  if (mustAsk) void context.router.push(NotificationPermissionRoute({ isLaunch }));
  else await context.router.replaceAll([RouteContainer({ isLaunch })]);
}
