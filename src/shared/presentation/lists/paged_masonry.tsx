import { useVirtualizer, type Virtualizer } from '@tanstack/react-virtual';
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
  readonly fetchesAhead?: boolean | undefined;
}

/** A grid that grows page by page, of tiles of any height, inside a ScrollArea. */
export function PagedMasonry<T extends Identifiable>(props: PagedMasonryProps<T>) {
  const { value, renderItem, columns = 2, gap = 8, ...paging } = props;
  return (
    <PagingContainer status={value.fetchStatus} {...paging}>
      {value.items.length > 0 && (
        // An item that is put in front moves all others, so the tiles are placed afresh.
        <Tiles
          key={value.items[0]!.contentId}
          items={value.items}
          renderItem={renderItem}
          columns={columns}
          gap={gap}
        />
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
  const placeholder = useRef<PlaceholderSize>(null);
  placeholder.current ??= { width: view.element.clientWidth / columns, besidePicture: 0 };
  const keyOf = useCallback((index: number) => items[index]!.contentId, [items]);
  const leftOf = (lane: number) => `calc((100% + ${gap}px) / ${columns} * ${lane})`;
  const tiles = useVirtualizer<HTMLElement, HTMLLIElement>({
    count: items.length,
    ...scrollOptions(view),
    estimateSize: () => heightOf(placeholder.current!),
    getItemKey: keyOf,
    overscan: 3,
    lanes: columns,
    laneAssignmentMode: 'measured',
    scrollMargin,
    gap,
    directDomUpdates: true,
    // A tile can change its column until it is measured, and no render need follow that.
    onChange(changed) {
      for (const { key, lane } of changed.getVirtualItems()) {
        const tile = changed.elementsCache.get(key);
        if (tile === undefined || tile.dataset.lane === String(lane)) continue;
        tile.dataset.lane = String(lane);
        tile.style.left = leftOf(lane);
      }
    },
  });
  // Tiles keep their places by themselves; a correction for one column would move the others.
  tiles.shouldAdjustScrollPositionOnItemSizeChange = () => false;

  const hasTiles = tiles.getVirtualItems().length > 0;
  useLayoutEffect(() => {
    if (!hasTiles) return;
    // Tiles that were never drawn are taken to be as high as the first one is without its picture.
    const size = placeholder.current!;
    size.besidePicture += list.current!.querySelector('li')!.offsetHeight - heightOf(size);
    tiles.measure({ keepMeasured: true });
  }, [tiles, hasTiles]);
  useLayoutEffect(() => {
    const size = placeholder.current!;
    const observer = new ResizeObserver(() => {
      const width = (list.current?.clientWidth ?? 0) / columns;
      if (width === 0 || width === size.width) return;
      size.width = width;
      tiles.measure();
    });
    observer.observe(list.current!);
    return () => observer.disconnect();
  }, [tiles, columns]);

  const attach = useCallback(
    (element: HTMLUListElement | null) => {
      list.current = element;
      tiles.containerRef(element);
    },
    [tiles],
  );
  const width = `calc((100% - ${(columns - 1) * gap}px) / ${columns})`;
  return (
    <ul ref={attach} className={styles.grid}>
      {tiles.getVirtualItems().map(({ key, index, lane }) => (
        <li
          key={key}
          ref={tiles.measureElement}
          data-index={index}
          data-lane={lane}
          aria-posinset={index + 1}
          aria-setsize={-1}
          className={styles.tile}
          style={{ width, left: leftOf(lane) }}
        >
          <Place places={places.current!} id={String(key)} index={index} tiles={tiles}>
            <Item item={items[index]!} index={index} renderItem={renderItem} />
          </Place>
        </li>
      ))}
    </ul>
  );
}

interface PlaceholderSize {
  width: number;
  /** The height of the words and buttons that stand with the picture. */
  besidePicture: number;
}

function heightOf({ width, besidePicture }: PlaceholderSize): number {
  return Math.round(width / ratioBeforePicture + besidePicture);
}

interface PlaceProps {
  readonly places: TilePlaces;
  readonly id: string;
  readonly index: number;
  readonly tiles: Virtualizer<HTMLElement, HTMLLIElement>;
  readonly children: ReactNode;
}

function Place({ places, id, index, tiles, children }: PlaceProps) {
  const tile = useMemo(
    () => ({
      places,
      key: id,
      index,
      lane: () => tiles.measurementsCache[index]?.lane ?? 0,
      keptHeight: () => tiles.measurementsCache[index]?.size ?? 0,
      isInView: () =>
        index >= (tiles.range?.startIndex ?? 0) && index <= (tiles.range?.endIndex ?? 0),
    }),
    [places, id, index, tiles],
  );
  return <CurrentTile value={tile}>{children}</CurrentTile>;
}
