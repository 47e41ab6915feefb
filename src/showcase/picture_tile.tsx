/*
 * Draws one picture with its title, and describes the same tile to the masonry list.
 */
import type { TileShape } from '@/shared/presentation/lists/masonry';
import { TimeLineNetworkImage } from '@/shared/presentation/pictures/network_images';
import type { DrawnPicture } from './drawn_pictures';
import styles from './picture_tile.module.css';

export function PictureTile({ picture }: { readonly picture: DrawnPicture }) {
  return (
    <article className={styles.tile}>
      <div className={styles.picture}>
        <TimeLineNetworkImage url={picture.address} size={100} />
      </div>
      <p className={styles.title}>{picture.title}</p>
    </article>
  );
}

/**
 * Must agree with what `PictureTile` draws: one picture by its address, and 30 for the title below
 * it.
 */
export const pictureTileShape: TileShape<DrawnPicture> = {
  picturesOf: ({ address }) => [address],
  heightBesidePicture: () => 30,
};
