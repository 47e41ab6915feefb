import {
  measureElement,
  useVirtualizer,
  type VirtualItem,
  type Virtualizer,
} from '@tanstack/react-virtual';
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
  /**
   * The approximate height of an item that was not rendered yet. Use a function if it depends on
   * the width.
   */
  readonly estimatedHeight: number | (() => number);
  /** Shown until the first page is there; a spinner by default. */
  readonly loading?: ReactNode;
  readonly gap?: number;
}

/** A list that is loaded page by page. Needs a ScrollArea around it. */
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
    measureElement: heightOf,
    getItemKey: keyOf,
    overscan: 4,
    scrollMargin,
    gap,
    // The virtualiser's own positions are relative to the top, which doesn't suit a reversed list.
    directDomUpdates: !view.isReversed,
  });
  // The callback must be stable: without its container, the virtualiser doesn't position new rows.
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

/**
 * Browsers may leave a covered page without a layout, and its rows without a size. Until they are
 * shown, these keep the height that was measured before, or the estimate.
 */
function heightOf(
  row: HTMLLIElement,
  entry: ResizeObserverEntry | undefined,
  rows: Virtualizer<HTMLElement, HTMLLIElement>,
): number {
  const height = measureElement(row, entry, rows);
  // A row that is only empty is still as wide as the list.
  if (height > 0 || row.offsetWidth > 0) return height;
  const index = rows.indexFromElement(row);
  return rows.itemSizeCache.get(rows.options.getItemKey(index)) ?? rows.options.estimateSize(index);
}

/** Keeps the item at the top of the view in place when the width of the rows changes. */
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
    // Until every row was measured, the list may have been too short for this offset.
    view.scrollTo(offset === undefined ? scrolled : listTop(list, view) + offset);
  };
  return view.watchResize(onResize);
}

interface ItemProps<T> {
  readonly item: T;
  readonly index: number;
  readonly renderItem: (item: T, index: number) => ReactNode;
}

/** Scrolling renders the list again, but not the items that stay in view. */
export const Item = memo(function Item({ item, index, renderItem }: ItemProps<unknown>) {
  return renderItem(item, index);
}) as <T>(props: ItemProps<T>) => ReactNode;
