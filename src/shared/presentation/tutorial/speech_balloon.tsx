import type { CSSProperties, ReactNode } from 'react';
import type { Length } from '@/shared/themes/scale';
import styles from './speech_balloon.module.css';

export type NipLocation = 'top' | 'bottom';

interface Props {
  readonly nipLocation: NipLocation;
  /** The distance of the tip from the middle. By default it points at the coach mark's target. */
  readonly nipOffset?: Length | undefined;
  readonly width: Length;
  readonly height: Length;
  readonly padding?: Length;
  readonly children: ReactNode;
}

/** A box that explains something above or below it. */
export function SpeechBalloon(props: Props) {
  const { nipLocation, nipOffset, width, height, padding, children } = props;
  const offset = typeof nipOffset === 'number' ? `${nipOffset}px` : nipOffset;
  return (
    <div
      className={`${styles.balloon} ${styles[nipLocation]}`}
      style={{ width, minHeight: height, padding, '--nip-offset': offset } as CSSProperties}
    >
      {children}
    </div>
  );
}
