import { XIcon } from '@phosphor-icons/react/dist/csr/X';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './icon_buttons.module.css';

/** The X that closes its dialog or sheet. */
export function CloseButton() {
  const l10n = useL10n();
  const context = useBuildContext();
  return (
    <button
      type="button"
      data-way-out
      className={styles.plain}
      aria-label={l10n.close}
      onClick={() => context.close()}
    >
      <XIcon />
    </button>
  );
}
