import { createContext, type ReactNode, useContext, useLayoutEffect, useRef } from 'react';
import styles from './tile_picture.module.css';
import { ratioBeforePicture, type TilePlaces } from './tile_places';

interface Tile {
  readonly places: TilePlaces;
  readonly key: string;
  readonly index: number;
  readonly lane: () => number;
  /** How high the masonry takes the tile to be. */
  readonly keptHeight: () => number;
  readonly isInView: () => boolean;
}

export const CurrentTile = createContext<Tile | undefined>(undefined);

/** Holds the picture of a masonry's tile, which is as high as that picture wants it. */
export function TilePicture({ children }: { readonly children: ReactNode }) {
  const tile = useContext(CurrentTile);
  const box = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const element = box.current!;
    if (tile === undefined) return;
    const { places, keptHeight, isInView, ...place } = tile;
    const whole = element.closest('li')!;
    const known = places.ratioOf(tile.key);
    element.style.aspectRatio = String(known ?? ratioBeforePicture);
    whole.toggleAttribute('data-waits', known === undefined);
    let keptRatio = ratioBeforePicture;
    // A fling may have passed before this tile was measured: its picture makes up the difference.
    if (places.wouldMoveOthers(place)) {
      keptRatio = ratioThatFills(element, whole, keptHeight());
      element.style.aspectRatio = String(keptRatio);
    }
    const placed = {
      ...place,
      keptRatio,
      show: (ratio: number) => {
        element.style.aspectRatio = String(ratio);
        whole.removeAttribute('data-waits');
        if (isInView()) whole.firstElementChild!.animate({ opacity: [0, 1] }, 150);
      },
    };
    const remove = places.add(placed);
    // A picture without an address is not even tried, so no event will tell of it.
    if (element.querySelector('img') === null) places.pictureIsThere(placed, ratioBeforePicture);
    const onPicture = ({ target }: Event) => {
      const { naturalWidth = 0, naturalHeight = 0 } = target as HTMLImageElement;
      const ratio = naturalHeight > 0 ? naturalWidth / naturalHeight : ratioBeforePicture;
      places.pictureIsThere(placed, ratio);
    };
    // Neither event bubbles, but both can be caught on their way down.
    element.addEventListener('load', onPicture, true);
    element.addEventListener('error', onPicture, true);
    return () => {
      remove();
      element.removeEventListener('load', onPicture, true);
      element.removeEventListener('error', onPicture, true);
    };
  }, [tile]);
  return (
    <div ref={box} className={styles.box}>
      {children}
    </div>
  );
}

function ratioThatFills(picture: HTMLElement, tile: HTMLElement, tileHeight: number): number {
  const { width, height } = picture.getBoundingClientRect();
  const besidePicture = tile.getBoundingClientRect().height - height;
  return width / (tileHeight - besidePicture) || ratioBeforePicture;
}
