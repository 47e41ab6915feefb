import { useControlNames } from '@/shared/l10n/control_names';
import styles from './app_circular_progress_indicator.module.css';

interface Props {
  readonly radius?: number;
  readonly strokeWidth?: number;
  /** The accent colour by default. */
  readonly color?: string;
  readonly trackColor?: string;
}

export function AppCircularProgressIndicator({
  radius = 18,
  strokeWidth = 4,
  color,
  trackColor,
}: Props) {
  const names = useControlNames();
  const side = 2 * radius;
  const circle = { cx: radius, cy: radius, r: radius - strokeWidth / 2, pathLength: 1 };
  return (
    <svg
      className={styles.ring}
      width={side}
      height={side}
      strokeWidth={strokeWidth}
      role="progressbar"
      aria-label={names.loading}
    >
      <circle className={styles.track} {...circle} style={{ stroke: trackColor }} />
      <circle className={styles.done} {...circle} style={{ stroke: color }} />
    </svg>
  );
}
