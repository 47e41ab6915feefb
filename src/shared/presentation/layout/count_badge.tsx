import styles from './count_badge.module.css';

interface Props {
  readonly count: number;
  /** Sets its position on the icon and its font size. */
  readonly className: string | undefined;
}

/** The number of new things behind an icon. Hidden at 0. */
export function CountBadge({ count, className }: Props) {
  return count > 0 && <span className={`${styles.badge} ${className}`}>{count}</span>;
}
