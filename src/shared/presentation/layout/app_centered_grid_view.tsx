import { Children, type ReactNode } from 'react';
import type { AppGridItemShape } from '@/shared/model/app_grid_item_shape';
import styles from './app_centered_grid_view.module.css';

interface Props {
  readonly shape: AppGridItemShape;
  readonly children: ReactNode;
}

const columns: Readonly<Record<AppGridItemShape, number>> = { circle: 5, square: 3 };

/** A grid that centres its items if they don't fill the first row. */
export function AppCenteredGridView({ shape, children }: Props) {
  if (Children.count(children) <= columns[shape]) {
    return <div className={`${styles.row} ${styles[shape]}`}>{children}</div>;
  }
  return (
    <div
      className={styles.grid}
      style={{ gridTemplateColumns: `repeat(${columns[shape]}, minmax(0, 1fr))` }}
    >
      {children}
    </div>
  );
}
