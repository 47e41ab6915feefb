/*
 * Draws a picture at a fixed size in a frame of its own proportions, or the service icon while
 * there is nothing final to show.
 */
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { assets } from '@/gen/assets';
import { ContainNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import styles from './generate_history_card.module.css';

/** The picture, or a spinner while the service works on it. */
export function CardThumbnail({ picture }: { readonly picture: GeneratedImage }) {
  const { compressedImageUrl, upScaleStatus, width, height } = picture;
  // A running upscale hides even a picture that already has an address.
  if (compressedImageUrl === '' || upScaleStatus === 'upScaleInProgress') {
    return (
      <span className={styles.unfinished}>
        <img src={assets.serviceIcon} alt="" />
      </span>
    );
  }
  // A width or height that is 0 or missing sets no ratio; 512 and 768 give `512 / 768`.
  return (
    <span
      className={styles.thumbnail}
      style={width && height ? { aspectRatio: `${width} / ${height}` } : undefined}
    >
      <ContainNetworkImage url={compressedImageUrl} size={s(68)} />
    </span>
  );
}
