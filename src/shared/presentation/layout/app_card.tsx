import type { ReactNode } from 'react';
import { type Length, s } from '@/shared/themes/scale';
import styles from './app_card.module.css';

interface Props {
  readonly height?: Length;
  readonly hasShadow: boolean;
  readonly backgroundColor?: string;
  readonly borderColor?: string;
  readonly padding?: Length;
  readonly children: ReactNode;
}

export function AppCard(props: Props) {
  const { height, hasShadow, backgroundColor, borderColor, padding = s(16), children } = props;
  return (
    <div
      className={hasShadow ? styles.raised : styles.card}
      style={{ height, padding, borderColor, background: backgroundColor }}
    >
      {children}
    </div>
  );
}
