import type { ReactNode } from 'react';
import { hapticImpact } from '@/platform/haptics';
import type { Length } from '@/shared/themes/scale';
import styles from './icon_buttons.module.css';

interface Props {
  readonly icon: ReactNode;
  readonly iconSize: Length;
  /** What a screen reader calls it. */
  readonly label: string;
  readonly onPressed: () => void;
}

export function AppCircleIconButton({ icon, iconSize, label, onPressed }: Props) {
  const press = () => {
    hapticImpact('light');
    onPressed();
  };
  return (
    <button
      type="button"
      className={styles.onGray}
      style={{ minWidth: 48, minHeight: 48, padding: 8, fontSize: iconSize }}
      aria-label={label}
      onClick={press}
    >
      {icon}
    </button>
  );
}
