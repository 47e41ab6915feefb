import { CakeIcon } from '@phosphor-icons/react/dist/csr/Cake';
import type { ReactNode } from 'react';
import type { Length } from '@/shared/themes/scale';
import styles from './icon_buttons.module.css';

interface Props {
  readonly diameter: Length;
  readonly backgroundColor: string;
  readonly borderColor?: string;
  readonly icon?: ReactNode;
  readonly iconSize?: Length;
  /** What a screen reader calls it. */
  readonly label: string;
  readonly onPressed: () => void;
}

/** A round filled button with a thin outline. */
export function AppCircularButton({
  diameter,
  backgroundColor,
  borderColor = 'var(--primary)',
  icon = <CakeIcon weight="bold" />,
  iconSize = 20,
  label,
  onPressed,
}: Props) {
  return (
    <button
      type="button"
      className={styles.round}
      style={{
        width: diameter,
        height: diameter,
        border: `1px solid ${borderColor}`,
        background: backgroundColor,
        color: 'var(--primary)',
        fontSize: iconSize,
      }}
      aria-label={label}
      onClick={onPressed}
    >
      {icon}
    </button>
  );
}
