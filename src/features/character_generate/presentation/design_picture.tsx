import { useAddress } from '@/shared/hooks/use_address';
import { RetryCachedNetworkImage } from '@/shared/presentation/pictures/retry_cached_network_image';
import { s } from '@/shared/themes/scale';
import styles from './design_picture.module.css';

interface Props {
  readonly image: Blob | string;
  readonly alt: string;
}

/** The picture of a design. It fills its parent, cropped at the bottom so that the head shows. */
export function DesignPicture({ image, alt }: Props) {
  const address = useAddress(image);
  if (typeof image !== 'string') return <img className={styles.picture} src={address} alt={alt} />;
  return (
    <RetryCachedNetworkImage url={image} size={s(300)} fit="cover" alignment="top" alt={alt} />
  );
}
