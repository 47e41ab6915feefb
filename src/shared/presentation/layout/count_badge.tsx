import styles from './count_badge.module.css';

interface Props {
  readonly count: number;
  /** Its place on the icon, and the size of its digits. */
  readonly className: string | undefined;
}

/** How many things wait behind an icon. Nothing while there are none. */
export function CountBadge({ count, className }: Props) {
  return count > 0 && <span className={`${styles.badge} ${className}`}>{count}</span>;
}
