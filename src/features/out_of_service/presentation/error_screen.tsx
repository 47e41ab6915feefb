/*
 * Shows a failure as a full screen with a message, an error code and a link that restarts the app
 * through restart. Status code and error type arrive through the route.
 */
import { assets } from '@/gen/assets';
import { useBuildContext } from '@/router';
import type { ErrorRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { generateErrorCode } from '@/shared/network/app_error_type';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { useProviderRef } from '@/state/react';
import styles from './out_of_service.module.css';
import { ReloadLink } from './reload_link';
import { restart } from './restart';

/**
 * The HTTP status for a service that is unavailable for now.
 */
const overloaded = 503;

export function ErrorScreen({ statusCode, errorType }: ErrorRouteArgs) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  // Only 503 blames the server; a 500, for example, shows the connection message. The code behind
  // the message tells such cases apart.
  const message = statusCode === overloaded ? l10n.serverDown : l10n.connectionError;
  return (
    <div className={styles.screen}>
      <AppBar className={styles.bar} />
      <main className={styles.column}>
        <h1 className={styles.message}>
          {message}({generateErrorCode(statusCode, errorType)})
        </h1>
        {errorType === 'deleteAccountError' && (
          <p className={styles.message}>{l10n.accountNotDeleted}</p>
        )}
        <ReloadLink onPressed={() => restart(context, ref)} />
        <img src={assets.errorImage} width={240} alt="" />
      </main>
    </div>
  );
}
