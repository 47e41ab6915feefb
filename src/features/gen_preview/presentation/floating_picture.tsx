/*
 * Shows the compressed version of a generated picture, not the full one, inside the frame of the
 * floating window. The size passed on is 358 put through the theme's scale function.
 */
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { ContainNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import styles from './floating_picture.module.css';

/** A finished picture in the floating window. */
export function FloatingPicture({ picture }: { readonly picture: GeneratedImage }) {
  return (
    <div className={styles.window}>
      <div className={styles.picture}>
        <ContainNetworkImage url={picture.compressedImageUrl} size={s(358)} />
      </div>
    </div>
  );
}
