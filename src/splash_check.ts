import type { AppRoute } from '@/router';
import { ErrorRoute, MaintenanceRoute, OnboardingRoute, RouteContainer } from '@/router/routes';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { flagAt, jsonMap, textAt } from '@/shared/model/json';
import { send } from '@/shared/network/http_answer';
import { NetworkException } from '@/shared/network/network_exception';
import { currentCredentialProvider } from '@/shared/network/session';
import type { Ref } from '@/state';

const noConnection = 503;

/** Decides the first screen from the service's state and the stored session. Never fails. */
export async function getInitialRoute(ref: Ref): Promise<AppRoute> {
  try {
    return await askForRoute(ref);
  } catch (error) {
    const statusCode = error instanceof NetworkException ? error.statusCode : noConnection;
    return ErrorRoute({ statusCode, errorType: 'appLaunchError' });
  }
}

async function askForRoute(ref: Ref): Promise<AppRoute> {
  const { statusCode, body } = await send(`${ref.read(appSettingsProvider).statusHost}/status/`);
  if (statusCode !== 200) throw new NetworkException(body, statusCode);
  const status = jsonMap(JSON.parse(body));
  if (!flagAt(status, 'status')) {
    return MaintenanceRoute({
      textJa: textAt(status, 'text_ja'),
      textEn: textAt(status, 'text_en'),
    });
  }

  const renewal = await ref.notifier(currentCredentialProvider).renew();
  if (renewal === 200) return RouteContainer({ isLaunch: false });
  if (renewal === 401) return OnboardingRoute;
  throw new NetworkException('', renewal);
}
