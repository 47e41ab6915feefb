import { DownloadSimpleIcon } from '@phosphor-icons/react/dist/csr/DownloadSimple';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppCircularProgressIndicator } from '../layout/app_circular_progress_indicator';
import styles from './icon_buttons.module.css';
import { type Action, useBusyAction } from './use_busy_action';

export function CircularDownloadButton({ onPressed }: { readonly onPressed: Action }) {
  const l10n = useL10n();
  const { isBusy, run } = useBusyAction(onPressed);
  return (
    <button
      type="button"
      className={styles.download}
      aria-disabled={isBusy}
      aria-label={l10n.download}
      onClick={run}
    >
      {isBusy ? (
        <AppCircularProgressIndicator radius={8} strokeWidth={2} />
      ) : (
        <DownloadSimpleIcon weight="bold" />
      )}
    </button>
  );
}
