import { CopySimpleIcon } from '@phosphor-icons/react/dist/csr/CopySimple';
import { useControlNames } from '@/shared/l10n/control_names';
import styles from './icon_buttons.module.css';

export function AppTextCopyButton({ onPressed }: { readonly onPressed: () => void }) {
  const names = useControlNames();
  return (
    <button type="button" className={styles.ofField} aria-label={names.copy} onClick={onPressed}>
      <CopySimpleIcon weight="bold" />
    </button>
  );
}
