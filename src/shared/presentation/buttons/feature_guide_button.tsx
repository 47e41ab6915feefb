import { QuestionIcon } from '@phosphor-icons/react/dist/csr/Question';
import { useControlNames } from '@/shared/l10n/control_names';
import type { Length } from '@/shared/themes/scale';
import styles from './icon_buttons.module.css';

interface Props {
  readonly size: Length;
  readonly onTap: () => void;
}

export function FeatureGuideButton({ size, onTap }: Props) {
  const names = useControlNames();
  return (
    <button type="button" className={styles.button} aria-label={names.help} onClick={onTap}>
      <QuestionIcon weight="bold" color="#757575" style={{ fontSize: size }} />
    </button>
  );
}
