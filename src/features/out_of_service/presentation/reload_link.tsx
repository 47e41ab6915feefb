/*
 * Draws the reload button. `aria-disabled` only announces that the action is running: the button
 * keeps its focus and its click handler, so a second press still reaches `run`.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { type Action, useBusyAction } from '@/shared/presentation/buttons/use_busy_action';
import styles from './out_of_service.module.css';

export function ReloadLink({ onPressed }: { readonly onPressed: Action }) {
  const l10n = useL10n();
  const { isBusy, run } = useBusyAction(onPressed);
  return (
    <button type="button" className={styles.reload} aria-disabled={isBusy} onClick={run}>
      {l10n.reload}
    </button>
  );
}
