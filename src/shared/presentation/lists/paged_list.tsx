import { useVirtualizer } from '@tanstack/react-virtual';
import { memo, type ReactNode, useCallback, useRef } from 'react';
import type { Identifiable, PagedAsyncValue } from '@/shared/model/paged_async_value';
import styles from './paged_list.module.css';
import { PagingContainer } from './paging_container';
import { scrollOptions, useScrollView } from './scroll_area';
import { useListTop } from './use_list_top';

export interface PagedListProps<T extends Identifiable> {
  readonly value: PagedAsyncValue<T>;
  readonly onFetchNextPage: () => unknown;
  readonly renderItem: (item: T, index: number) => ReactNode;
  /** About how high an item is before it has been drawn. */
  readonly estimatedHeight: number;
  /** Stands in place of the items until the first page is there; a ring unless given. */
  readonly loading?: ReactNode;
  readonly gap?: number;
}

/** A list that grows page by page, inside a ScrollArea. */
export function PagedList<T extends Identifiable>(props: PagedListProps<T>) {
  const { value, onFetchNextPage, loading, ...rows } = props;
  return (
    <PagingContainer status={value.fetchStatus} onFetchNextPage={onFetchNextPage} loading={loading}>
      {value.items.length > 0 && <Rows items={value.items} {...rows} />}
    </PagingContainer>
  );
}

interface RowsProps<T> extends Pick<PagedListProps<never>, 'estimatedHeight' | 'gap'> {
  readonly items: readonly T[];
  readonly renderItem: (item: T, index: number) => ReactNode;
}

function Rows<T extends Identifiable>({ items, renderItem, estimatedHeight, gap }: RowsProps<T>) {
  const view = useScrollView();
  const list = useRef<HTMLUListElement>(null);
  const scrollMargin = useListTop(list);
  const keyOf = useCallback((index: number) => items[index]!.contentId, [items]);
  const rows = useVirtualizer<HTMLElement, HTMLLIElement>({
    count: items.length,
    ...scrollOptions(view),
    estimateSize: () => estimatedHeight,
    getItemKey: keyOf,
    overscan: 4,
    scrollMargin,
    gap,
    // What it writes itself counts from the top.
    directDomUpdates: !view.isReversed,
  });
  // The same at every render: without its container, the virtualiser gives a new row no place.
  const attach = useCallback(
    (element: HTMLUListElement | null) => {
      list.current = element;
      rows.containerRef(element);
    },
    [rows],
  );
  return (
    <ul
      ref={attach}
      className={styles.list}
      style={view.isReversed ? { height: rows.getTotalSize() } : undefined}
    >
      {rows.getVirtualItems().map(({ key, index, start }) => (
        <li
          key={key}
          ref={rows.measureElement}
          data-index={index}
          aria-posinset={index + 1}
          aria-setsize={-1}
          className={styles.row}
          style={view.isReversed ? { top: 'auto', bottom: start - scrollMargin } : undefined}
        >
          <Item item={items[index]!} index={index} renderItem={renderItem} />
        </li>
      ))}
    </ul>
  );
}

interface ItemProps<T> {
  readonly item: T;
  readonly index: number;
  readonly renderItem: (item: T, index: number) => ReactNode;
}

/** Scrolling draws the list again, but not the items that stay in view. */
export const Item = memo(function Item({ item, index, renderItem }: ItemProps<unknown>) {
  return renderItem(item, index);
}) as <T>(props: ItemProps<T>) => ReactNode;
