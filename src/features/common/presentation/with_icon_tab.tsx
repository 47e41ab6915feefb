import type { ReactNode } from 'react';
import type { Length } from '@/shared/themes/scale';
import styles from './with_icon_tab.module.css';

interface Props {
  readonly icon: ReactNode;
  readonly text: string;
  readonly width: Length;
  readonly isTall?: boolean;
}

/** The label of a tab that has an icon. */
export function WithIconTab({ icon, text, width, isTall = false }: Props) {
  return (
    <span className={`${styles.tab} ${isTall ? styles.tall : ''}`} style={{ width }}>
      <span className={styles.icon}>{icon}</span>
      {text}
    </span>
  );
}
