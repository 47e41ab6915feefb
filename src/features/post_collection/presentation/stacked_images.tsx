import { ImagesIcon } from '@phosphor-icons/react/dist/csr/Images';
import type { ReactNode } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import type { Length } from '@/shared/themes/scale';
import styles from './stacked_images.module.css';

interface Props {
  /** The side of the whole square. */
  readonly size: Length;
  /** The first one is on top. Fewer than three are repeated. */
  readonly imageUrls: readonly string[];
}

const backToFront = [2, 1, 0];

/** The thumbnail of a collection: three overlapping pictures. */
export function StackedImages({ size, imageUrls }: Props) {
  const l10n = useL10n();
  if (imageUrls.length === 0) {
    return (
      <DefaultStackedImages size={size}>
        <ImagesIcon className={styles.emptyIcon} />
        <span className={styles.emptyText}>{l10n.emptyCollection}</span>
      </DefaultStackedImages>
    );
  }
  return (
    <span className={styles.stack} style={{ width: size }}>
      {backToFront.map((depth) => (
        <span key={depth} className={styles.picture}>
          <FitNetworkImage url={imageUrls[depth % imageUrls.length]!} size="100%" />
        </span>
      ))}
    </span>
  );
}

/** The same stack without pictures, with other content on its top square. */
export function DefaultStackedImages(
  props: Pick<Props, 'size'> & { readonly children: ReactNode },
) {
  return (
    <span className={styles.stack} style={{ width: props.size }}>
      <span className={styles.frame} />
      <span className={styles.frame} />
      <span className={styles.frame}>{props.children}</span>
    </span>
  );
}
