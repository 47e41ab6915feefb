/*
 * Puts a picture that covers its box into a span as wide as it is high; an empty URL shows the
 * default icon there.
 */
import type { Length } from '@/shared/themes/scale';
import styles from './app_round_image.module.css';
import { FitNetworkImage } from './network_images';

interface Props {
  readonly url: string;
  readonly size: Length;
  readonly alt?: string;
}

/** A person's picture in a circle. */
export function AppRoundImage({ url, size, alt = '' }: Props) {
  return (
    <span className={styles.circle} style={{ width: size, height: size }}>
      <FitNetworkImage url={url} size={size} alt={alt} />
    </span>
  );
}
