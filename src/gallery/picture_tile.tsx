/*
 * Draws one gallery picture as a tile, with the image above its title; the image is requested with
 * a size of 100.
 */
import { TilePicture } from '@/shared/presentation/lists/tile_picture';
import { TimeLineNetworkImage } from '@/shared/presentation/pictures/network_images';
import type { DrawnPicture } from './drawn_pictures';
import styles from './picture_tile.module.css';

export function PictureTile({ picture }: { readonly picture: DrawnPicture }) {
  return (
    <article className={styles.tile}>
      <TilePicture>
        <TimeLineNetworkImage url={picture.address} size={100} />
      </TilePicture>
      <p className={styles.title}>{picture.title}</p>
    </article>
  );
}
