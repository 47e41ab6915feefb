import { useControlNames } from '@/shared/l10n/control_names';
import styles from './app_circular_progress_indicator.module.css';

interface Props {
  readonly radius?: number;
  readonly strokeWidth?: number;
  /** The share that is done, from 0 to 1; without it the ring turns without end. */
  readonly value?: number | undefined;
  /** The accent colour unless given. */
  readonly color?: string;
  readonly trackColor?: string;
}

export function AppCircularProgressIndicator({
  radius = 18,
  strokeWidth = 4,
  value,
  color,
  trackColor,
}: Props) {
  const names = useControlNames();
  const side = 2 * radius;
  const circle = { cx: radius, cy: radius, r: radius - strokeWidth / 2, pathLength: 1 };
  return (
    <svg
      className={value === undefined ? styles.turning : styles.ring}
      width={side}
      height={side}
      strokeWidth={strokeWidth}
      role="progressbar"
      aria-label={names.loading}
      aria-valuenow={value === undefined ? undefined : Math.round(value * 100)}
    >
      <circle className={styles.track} {...circle} style={{ stroke: trackColor }} />
      <circle
        className={styles.done}
        {...circle}
        style={{ stroke: color, strokeDasharray: `${value ?? 0.3} 1` }}
      />
    </svg>
  );
}
