import { Children, type ReactNode } from 'react';
import styles from './masonry_grid.module.css';

interface Props {
  readonly columns?: number;
  readonly gap?: number;
  readonly children: ReactNode;
}

/** A few tiles in the order of a masonry, such as the placeholders of one that is loading. */
export function MasonryGrid({ columns = 2, gap = 8, children }: Props) {
  const tiles = Children.toArray(children);
  return (
    <div className={styles.grid} style={{ gap }}>
      {Array.from({ length: columns }, (_, column) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the place is the column's identity
        <div key={column} className={styles.column} style={{ gap }}>
          {tiles.filter((_, index) => index % columns === column)}
        </div>
      ))}
    </div>
  );
}
