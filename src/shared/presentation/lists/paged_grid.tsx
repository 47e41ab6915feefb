/*
 * Cuts the paged items into rows of a fixed number of columns and hands these to PagedList as its
 * items, so whole rows are virtualised, not single tiles. The fetch status passes through
 * unchanged, so paging and errors work as in a plain list.
 */
import { type ReactNode, useCallback, useMemo } from 'react';
import type { Identifiable, PagedAsyncValue } from '@/shared/model/paged_async_value';
import styles from './paged_grid.module.css';
import { Item, PagedList } from './paged_list';
import { useScrollView } from './scroll_area';

interface Props<T extends Identifiable> {
  readonly value: PagedAsyncValue<T>;
  readonly onFetchNextPage: () => unknown;
  readonly onReload?: (() => unknown) | undefined;
  readonly renderItem: (item: T, index: number) => ReactNode;
  readonly columns?: number;
}

interface Row<T> extends Identifiable {
  readonly items: readonly T[];
}

/** A grid of square tiles without gaps, loaded page by page. Needs a ScrollArea around it. */
export function PagedGrid<T extends Identifiable>({
  value,
  onFetchNextPage,
  onReload,
  renderItem,
  columns = 3,
}: Props<T>) {
  const { element } = useScrollView();
  // New row objects on every render would defeat the memo in Item and render each visible row
  // again.
  const rows = useMemo(() => rowsOf(value.items, columns), [value.items, columns]);
  // Tiles are square, so a row is as high as one column is wide: 360 pixels inside and 3 columns
  // give 120.
  const estimateHeight = useCallback(() => widthInside(element) / columns, [element, columns]);
  const renderRow = useCallback(
    ({ items }: Row<T>, row: number) => (
      <div
        className={styles.row}
        style={{ gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))` }}
      >
        {items.map((item, column) => (
          <Item
            key={item.contentId}
            item={item}
            index={row * columns + column}
            renderItem={renderItem}
          />
        ))}
      </div>
    ),
    [renderItem, columns],
  );
  return (
    <PagedList
      value={{ ...value, items: rows }}
      onFetchNextPage={onFetchNextPage}
      onReload={onReload}
      renderItem={renderRow}
      estimatedHeight={estimateHeight}
    />
  );
}

function widthInside(area: HTMLElement): number {
  const content = area.firstElementChild!;
  // clientWidth includes the padding. Only the left one is read, so both sides must be equal.
  return content.clientWidth - 2 * Number.parseFloat(getComputedStyle(content).paddingLeft);
}

function rowsOf<T>(items: readonly T[], columns: number): readonly Row<T>[] {
  // Seven items in 3 columns give rows of 3, 3 and 1. The key is the row's position, so a last row
  // that the next page fills up keeps its element.
  return Array.from({ length: Math.ceil(items.length / columns) }, (_, row) => ({
    contentId: String(row),
    items: items.slice(row * columns, (row + 1) * columns),
  }));
}
