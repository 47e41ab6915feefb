import { DownloadSimpleIcon } from '@phosphor-icons/react/dist/csr/DownloadSimple';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './icon_buttons.module.css';

export function CircularDownloadButton({ onPressed }: { readonly onPressed: () => void }) {
  const l10n = useL10n();
  return (
    <button
      type="button"
      className={styles.download}
      aria-label={l10n.download}
      onClick={onPressed}
    >
      <DownloadSimpleIcon weight="bold" />
    </button>
  );
}
