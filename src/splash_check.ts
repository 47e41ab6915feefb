import { requestServiceStatus } from '@/features/out_of_service/data/service_status';
import type { AppRoute } from '@/router';
import { ErrorRoute, MaintenanceRoute, OnboardingRoute, RouteContainer } from '@/router/routes';
import { currentCredentialProvider } from '@/shared/network/session';
import type { Ref } from '@/state';

const noConnection = 503;

/** Chooses the first screen by the service's status and the stored session. Never rejects. */
export function getInitialRoute(ref: Ref, settingsConfirmed?: Promise<void>): Promise<AppRoute> {
  return askForRoute(ref, settingsConfirmed).catch(() => launchError(noConnection));
}

async function askForRoute(ref: Ref, settingsConfirmed?: Promise<void>): Promise<AppRoute> {
  // A host that has been removed from the settings must not decide, nor receive the session's
  // token.
  const status = await requestServiceStatus(ref).finally(() => settingsConfirmed);
  if (status.kind === 'unknown') return launchError(status.statusCode);
  if (status.kind === 'closed') return MaintenanceRoute(status.notice);

  const renewal = await ref.notifier(currentCredentialProvider).renew();
  if (renewal === 200) return RouteContainer({ isLaunch: false });
  return renewal === 401 ? OnboardingRoute : launchError(renewal);
}

function launchError(statusCode: number): AppRoute {
  return ErrorRoute({ statusCode, errorType: 'appLaunchError' });
}
