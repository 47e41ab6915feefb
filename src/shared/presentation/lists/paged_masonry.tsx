import { memo, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import type { Identifiable, PagedAsyncValue } from '@/shared/model/paged_async_value';
import {
  columns,
  type Drawing,
  gap,
  Masonry,
  overscan,
  type TileShape,
  type TileSize,
} from './masonry';
import { Item } from './paged_list';
import styles from './paged_masonry.module.css';
import { PagingContainer } from './paging_container';
import { type ScrollView, useScrollView } from './scroll_area';
import type { SlottedTile } from './tile_slots';
import { topWithin } from './use_list_top';

interface Props<T extends Identifiable> {
  readonly value: PagedAsyncValue<T>;
  readonly onFetchNextPage: () => unknown;
  readonly onReload?: (() => unknown) | undefined;
  readonly shape: TileShape<T>;
  /**
   * Renders a column of fixed height. Its elements are reused for other items, so its state must
   * depend on the item.
   */
  readonly renderItem: (item: T, index: number) => ReactNode;
  /** Shown until the first page is there; a spinner by default. */
  readonly loading?: ReactNode;
  readonly fetchesAhead?: boolean | undefined;
}

/**
 * Two columns of tiles with the aspect ratio of their pictures, loaded page by page. Needs a
 * ScrollArea around it.
 */
export function PagedMasonry<T extends Identifiable>(props: Props<T>) {
  const { value, shape, renderItem, ...paging } = props;
  return (
    <PagingContainer status={value.fetchStatus} {...paging}>
      {value.items.length > 0 && <Tiles items={value.items} {...{ shape, renderItem }} />}
    </PagingContainer>
  );
}

interface TilesProps<T extends Identifiable> extends Pick<Props<T>, 'shape' | 'renderItem'> {
  readonly items: readonly T[];
}

function Tiles<T extends Identifiable>({ items, shape, renderItem }: TilesProps<T>) {
  const view = useScrollView();
  const list = useRef<HTMLUListElement>(null);
  const [{ tiles, height }, draw] = useState<Drawing<T>>({ tiles: [], height: 0 });
  const [masonry] = useState(() => new Masonry(shape, draw));
  useLayoutEffect(() => masonry.setItems(items), [masonry, items]);
  useLayoutEffect(() => followView(masonry, view, list.current!), [masonry, view]);
  return (
    <div className={styles.place}>
      <ul ref={list} className={styles.grid} style={{ height }}>
        {tiles.map((tile) => (
          <Slot key={tile.slot} tile={tile} renderItem={renderItem} />
        ))}
      </ul>
    </div>
  );
}

/** Updates the masonry with the visible part and the width. Returns the function that stops it. */
function followView<T extends Identifiable>(
  masonry: Masonry<T>,
  view: ScrollView,
  list: HTMLElement,
): () => void {
  const content = view.element.firstElementChild as HTMLElement;
  let sight = { top: 0, height: 0, isScrolling: false };
  let listTop = 0;
  const measure = () => {
    if (list.clientWidth === 0) return;
    listTop = topWithin(list, content);
    sight = { ...sight, top: view.offset() - listTop, height: view.element.clientHeight };
    const top = masonry.setView(sight, sizeOf(list));
    if (top !== sight.top) view.scrollTo(listTop + top);
  };
  // Synchronous, so that a picture that flies back after the device was turned finds its tile.
  const keepTop = () => {
    const { top } = sight;
    if (top <= 0 || list.clientWidth === 0) return measure();
    // The list needs its new height before it can scroll there.
    sight = { ...sight, top: flushSync(() => masonry.setView(sight, sizeOf(list))) };
    listTop = topWithin(list, content);
    view.scrollTo(listTop + sight.top);
  };
  measure();
  const stopResizing = view.watchResize(keepTop);
  const observer = new ResizeObserver(measure);
  observer.observe(content);
  observer.observe(view.element);
  const stop = view.watchOffset((offset, isScrolling) => {
    const isLeap = isScrolling && Math.abs(offset - listTop - sight.top) > overscan / 2;
    sight = { ...sight, top: offset - listTop, isScrolling };
    // Tiles are usually rendered between two frames. After a jump that would first show an empty
    // page.
    if (isLeap) flushSync(() => masonry.setView(sight));
    else masonry.setView(sight);
  });
  return () => {
    stop();
    stopResizing();
    observer.disconnect();
  };
}

function sizeOf(list: HTMLElement): TileSize {
  return {
    width: (list.clientWidth + gap) / columns - gap,
    scale: Number.parseFloat(getComputedStyle(list).getPropertyValue('--s')),
  };
}

interface SlotProps<T> {
  readonly tile: SlottedTile<T>;
  readonly renderItem: (item: T, index: number) => ReactNode;
}

const Slot = memo(function Slot({ tile, renderItem }: SlotProps<Identifiable>) {
  const { item, index, column, top, height, waits } = tile;
  const { element: area } = useScrollView();
  const element = useRef<HTMLLIElement>(null);
  // A key press must not act on the item that has taken over these elements.
  useLayoutEffect(() => {
    if (element.current!.contains(document.activeElement)) area.focus({ preventScroll: true });
  }, [area, item.contentId]);
  return (
    <li
      ref={element}
      data-index={index}
      aria-posinset={index + 1}
      aria-setsize={-1}
      className={styles.tile}
      data-waits={waits ? '' : undefined}
      style={{
        width: `calc((100% + ${gap}px) / ${columns} - ${gap}px)`,
        height,
        transform: `translate3d(calc(${column} * (100% + ${gap}px)), ${top}px, 0)`,
      }}
    >
      <Item item={item} index={index} renderItem={renderItem} />
    </li>
  );
}) as <T>(props: SlotProps<T>) => ReactNode;
