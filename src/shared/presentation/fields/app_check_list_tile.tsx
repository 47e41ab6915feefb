/*
 * Draws one choice as a native button whose class, icon and pressed state all follow `isSelected`.
 * It keeps no selection itself: a tap calls `onTap`, and the mark moves once the parent renders
 * again.
 */
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { CircleIcon } from '@phosphor-icons/react/dist/csr/Circle';
import { type Length, s } from '@/shared/themes/scale';
import styles from './app_check_list_tile.module.css';

interface Props {
  readonly title: string;
  /**
   * Left out only when undefined: an empty string still renders its span.
   */
  readonly subtitle?: string | undefined;
  readonly isSelected: boolean;
  readonly onTap: () => void;
  /**
   * Applies above and below the tile.
   */
  readonly verticalMargin?: Length;
}

/** One choice of a list. */
export function AppCheckListTile(props: Props) {
  const { title, subtitle, isSelected, onTap, verticalMargin = s(4) } = props;
  return (
    <button
      type="button"
      className={isSelected ? styles.selected : styles.tile}
      style={{ marginBlock: verticalMargin }}
      aria-pressed={isSelected}
      onClick={onTap}
    >
      {isSelected ? (
        <CheckCircleIcon className={styles.icon} weight="fill" />
      ) : (
        <CircleIcon className={styles.icon} />
      )}
      <span className={styles.texts}>
        <span className={styles.title}>{title}</span>
        {subtitle !== undefined && <span className={styles.subtitle}>{subtitle}</span>}
      </span>
    </button>
  );
}
