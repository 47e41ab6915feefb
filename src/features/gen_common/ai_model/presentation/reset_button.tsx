import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './reset_button.module.css';

/** Shown at the end of a setting's line. Restores the recommended value. */
export function ResetButton({ onPressed }: { readonly onPressed: () => void }) {
  const l10n = useL10n();
  return (
    <button type="button" className={styles.button} onClick={onPressed}>
      {l10n.reset}
    </button>
  );
}
