import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useBusyAction } from '@/shared/presentation/buttons/use_busy_action';
import { getInitialRoute } from '@/splash_check';
import { useProviderRef } from '@/state/react';
import { notInMaintenanceProvider } from '../state/maintenance_state';
import styles from './out_of_service.module.css';

/** Has the client choose its first screen again, as at a start. */
export function ReloadLink() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const { isBusy, run } = useBusyAction(async () => {
    const route = await getInitialRoute(ref);
    if (!context.mounted) return;
    ref.notifier(notInMaintenanceProvider).set(true);
    await context.router.replaceAll([route]);
  });
  return (
    <button type="button" className={styles.reload} aria-disabled={isBusy} onClick={run}>
      {l10n.reload}
    </button>
  );
}
