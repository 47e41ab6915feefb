import { useVirtualizer } from '@tanstack/react-virtual';
import { type ReactNode, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import type { Identifiable, PagedAsyncValue } from '@/shared/model/paged_async_value';
import { Item } from './paged_list';
import styles from './paged_masonry.module.css';
import { PagingContainer } from './paging_container';
import { scrollOptions, useScrollView } from './scroll_area';
import { CurrentTile } from './tile_picture';
import { ratioBeforePicture, TilePlaces } from './tile_places';
import { useListTop } from './use_list_top';

export interface PagedMasonryProps<T extends Identifiable> {
  readonly value: PagedAsyncValue<T>;
  readonly onFetchNextPage: () => unknown;
  /** A tile whose picture decides its height shows it in a `TilePicture`. */
  readonly renderItem: (item: T, index: number) => ReactNode;
  readonly columns?: number;
  readonly gap?: number;
  /** Stands in place of the items until the first page is there; a ring unless given. */
  readonly loading?: ReactNode;
}

/** A grid that grows page by page, of tiles of any height, inside a ScrollArea. */
export function PagedMasonry<T extends Identifiable>(props: PagedMasonryProps<T>) {
  const { value, onFetchNextPage, loading, renderItem, columns = 2, gap = 8 } = props;
  return (
    <PagingContainer status={value.fetchStatus} onFetchNextPage={onFetchNextPage} loading={loading}>
      {value.items.length > 0 && (
        <Tiles items={value.items} renderItem={renderItem} columns={columns} gap={gap} />
      )}
    </PagingContainer>
  );
}

interface TilesProps<T> {
  readonly items: readonly T[];
  readonly renderItem: (item: T, index: number) => ReactNode;
  readonly columns: number;
  readonly gap: number;
}

function Tiles<T extends Identifiable>({ items, renderItem, columns, gap }: TilesProps<T>) {
  const view = useScrollView();
  const list = useRef<HTMLUListElement>(null);
  const places = useRef<TilePlaces>(null);
  places.current ??= new TilePlaces();
  const scrollMargin = useListTop(list);
  const estimate = useRef(0);
  if (estimate.current === 0) {
    estimate.current = view.element.clientWidth / columns / ratioBeforePicture;
  }
  const keyOf = useCallback((index: number) => items[index]!.contentId, [items]);
  const tiles = useVirtualizer<HTMLElement, HTMLLIElement>({
    count: items.length,
    ...scrollOptions(view),
    estimateSize: () => estimate.current,
    getItemKey: keyOf,
    overscan: 3,
    lanes: columns,
    laneAssignmentMode: 'measured',
    scrollMargin,
    gap,
    directDomUpdates: true,
  });
  // Tiles keep their places by themselves; a correction for one column would move the others.
  tiles.shouldAdjustScrollPositionOnItemSizeChange = () => false;

  useLayoutEffect(() => {
    let width = list.current!.clientWidth;
    const observer = new ResizeObserver(() => {
      if (list.current === null || list.current.clientWidth === width) return;
      width = list.current.clientWidth;
      estimate.current = width / columns / ratioBeforePicture;
      tiles.measure();
    });
    observer.observe(list.current!);
    return () => observer.disconnect();
  }, [tiles]);

  const width = `calc((100% - ${(columns - 1) * gap}px) / ${columns})`;
  return (
    <ul
      ref={(element) => {
        list.current = element;
        tiles.containerRef(element);
      }}
      className={styles.grid}
    >
      {tiles.getVirtualItems().map(({ key, index, lane }) => (
        <li
          key={key}
          ref={tiles.measureElement}
          data-index={index}
          aria-posinset={index + 1}
          aria-setsize={-1}
          className={styles.tile}
          style={{ width, left: `calc((100% + ${gap}px) / ${columns} * ${lane})` }}
        >
          <Place
            places={places.current!}
            id={String(key)}
            index={index}
            laneOf={(place) => tiles.measurementsCache[place]?.lane ?? 0}
          >
            <Item item={items[index]!} index={index} renderItem={renderItem} />
          </Place>
        </li>
      ))}
    </ul>
  );
}

interface PlaceProps {
  readonly places: TilePlaces;
  readonly id: string;
  readonly index: number;
  readonly laneOf: (index: number) => number;
  readonly children: ReactNode;
}

function Place({ places, id, index, laneOf, children }: PlaceProps) {
  const latest = useRef(laneOf);
  const tile = useMemo(
    () => ({ places, key: id, index, lane: () => latest.current(index) }),
    [places, id, index],
  );
  return <CurrentTile value={tile}>{children}</CurrentTile>;
}
