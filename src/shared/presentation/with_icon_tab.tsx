import type { ReactNode } from 'react';
import { ScaleDown } from './layout/scale_down';
import styles from './with_icon_tab.module.css';

interface Props {
  readonly icon: ReactNode;
  readonly text: string;
  readonly isTall?: boolean;
}

/** A tab's label with an icon. */
export function WithIconTab({ icon, text, isTall = false }: Props) {
  return (
    <span className={`${styles.tab} ${isTall ? styles.tall : ''}`}>
      <ScaleDown>
        <span className={styles.icon}>{icon}</span>
        {text}
      </ScaleDown>
    </span>
  );
}
