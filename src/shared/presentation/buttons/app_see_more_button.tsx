import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown';
import { CaretUpIcon } from '@phosphor-icons/react/dist/csr/CaretUp';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './app_see_more_button.module.css';

type IconPosition = 'left' | 'right';

interface Props {
  readonly isExpanded: boolean;
  readonly onTap: () => void;
  readonly iconPosition: IconPosition;
  readonly text?: string;
}

/** Toggles between more and less content. The caller holds the state. */
export function AppSeeMoreButton({ isExpanded, onTap, iconPosition, text }: Props) {
  const l10n = useL10n();
  const Caret = isExpanded ? CaretUpIcon : CaretDownIcon;
  return (
    <button
      type="button"
      className={iconPosition === 'left' ? styles.iconLeft : styles.iconRight}
      aria-expanded={isExpanded}
      onClick={onTap}
    >
      <Caret className={styles.caret} />
      {isExpanded ? l10n.close : (text ?? l10n.seeMore)}
    </button>
  );
}
