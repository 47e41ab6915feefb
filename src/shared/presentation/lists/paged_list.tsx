import { useVirtualizer, type VirtualItem, type Virtualizer } from '@tanstack/react-virtual';
import { memo, type ReactNode, useCallback, useLayoutEffect, useRef } from 'react';
import { flushSync } from 'react-dom';
import type { Identifiable, PagedAsyncValue } from '@/shared/model/paged_async_value';
import styles from './paged_list.module.css';
import { PagingContainer } from './paging_container';
import { type ScrollView, scrollOptions, useScrollView } from './scroll_area';
import { TopItem } from './top_item';
import { listTop, useListTop } from './use_list_top';

export interface PagedListProps<T extends Identifiable> {
  readonly value: PagedAsyncValue<T>;
  readonly onFetchNextPage: () => unknown;
  readonly onReload?: (() => unknown) | undefined;
  readonly renderItem: (item: T, index: number) => ReactNode;
  /** About how high an item is before it has been drawn; a function where that follows its width. */
  readonly estimatedHeight: number | (() => number);
  /** Stands in place of the items until the first page is there; a ring unless given. */
  readonly loading?: ReactNode;
  readonly gap?: number;
}

/** A list that grows page by page, inside a ScrollArea. */
export function PagedList<T extends Identifiable>(props: PagedListProps<T>) {
  const { value, onFetchNextPage, onReload, loading, ...rows } = props;
  return (
    <PagingContainer status={value.fetchStatus} {...{ onFetchNextPage, onReload, loading }}>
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
    estimateSize: typeof estimatedHeight === 'number' ? () => estimatedHeight : estimatedHeight,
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
  useLayoutEffect(() => keepTopItem(rows, view, list.current!), [rows, view]);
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

/** Lets the item at the top of the view stay there when the rows get another width. */
function keepTopItem(
  rows: Virtualizer<HTMLElement, HTMLLIElement>,
  view: ScrollView,
  list: HTMLElement,
): () => void {
  const topItem = new TopItem();
  let width = list.clientWidth;
  const itemOf = (item: VirtualItem | undefined) =>
    item && { index: item.index, top: item.start - rows.options.scrollMargin, height: item.size };
  const onResize = () => {
    const before = width;
    width = list.clientWidth;
    if (width === before || before === 0 || width === 0) return;
    const scrolled = rows.scrollOffset ?? 0;
    topItem.hold(scrolled - rows.options.scrollMargin, () =>
      itemOf(rows.getVirtualItemForOffset(scrolled)),
    );
    flushSync(() => {
      rows.measure();
      for (const row of list.children) rows.measureElement(row as HTMLLIElement);
    });
    const offset = topItem.offsetIn((index) => itemOf(rows.measurementsCache[index]));
    // Until all is measured the list may have been too short for where it was.
    view.scrollTo(offset === undefined ? scrolled : listTop(list, view) + offset);
  };
  window.addEventListener('resize', onResize);
  return () => window.removeEventListener('resize', onResize);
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
