import { useControlNames } from '@/shared/l10n/control_names';
import { s } from '@/shared/themes/scale';
import type { PageController } from './app_page_view';
import styles from './custom_page_indicator.module.css';

interface Props {
  readonly controller: PageController;
  readonly count: number;
  readonly dotSize: number;
  /** The space on each side of a dot. */
  readonly spacing: number;
  readonly isDarkStyle?: boolean;
}

/** A dot for each page of an `AppPageView`. */
export function CustomPageIndicator(props: Props) {
  const { controller, count, dotSize, spacing, isDarkStyle = false } = props;
  const names = useControlNames();
  return (
    <div className={isDarkStyle ? styles.dark : styles.dots}>
      {Array.from({ length: count }, (_, page) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its number
          key={page}
          type="button"
          className={styles.dot}
          style={{ width: s(dotSize), height: s(dotSize), marginInline: s(spacing) }}
          aria-label={names.page(page + 1)}
          aria-current={page === controller.page ? 'page' : undefined}
          onClick={() => controller.showPage(page)}
        />
      ))}
    </div>
  );
}
