import type { Length } from '@/shared/themes/scale';
import styles from './app_progress_bar.module.css';

interface Props {
  /** From 0 to 1. */
  readonly value: number;
  readonly width?: Length;
  readonly trackColor?: string;
}

/** A progress bar. It is hidden from screen readers, which read the number beside it. */
export function AppProgressBar({ value, width = '100%', trackColor }: Props) {
  return (
    <span className={styles.track} style={{ width, background: trackColor }} aria-hidden="true">
      {/* At 0 its border would still colour the track's first pixel. */}
      <span
        className={styles.done}
        style={{ translate: `${(value - 1) * 100}%`, opacity: value > 0 ? 1 : 0 }}
      />
    </span>
  );
}
