import { assets } from '@/gen/assets';
import { type NetworkImageProps, RetryCachedNetworkImage } from './retry_cached_network_image';

type Props = Pick<NetworkImageProps, 'url' | 'size' | 'alt'>;

/** Shown for people without a picture. */
function DefaultIcon({ alt = '' }: { readonly alt?: string | undefined }) {
  return <img src={assets.items.defaultIcon} alt={alt} draggable={false} />;
}

/** Covers its box; the overflow is cropped on all sides. */
export function FitNetworkImage(props: Props) {
  if (props.url === '') return <DefaultIcon alt={props.alt} />;
  return <RetryCachedNetworkImage {...props} fit="cover" />;
}

export function SafeNetworkImage(props: Props) {
  if (props.url === '') return <DefaultIcon alt={props.alt} />;
  return <RetryCachedNetworkImage {...props} />;
}

/** Covers its box; the overflow is cropped at the bottom, so that faces stay visible. */
export function AlignNetworkImage(props: Props) {
  if (props.url === '') return <DefaultIcon alt={props.alt} />;
  return <RetryCachedNetworkImage {...props} fit="cover" alignment="top center" />;
}

export function ContainNetworkImage(props: Props) {
  if (props.url === '') return <DefaultIcon alt={props.alt} />;
  return <RetryCachedNetworkImage {...props} fit="contain" />;
}

/** For a picture that must exist: an empty URL shows as an error. */
export function TimeLineNetworkImage(props: Props) {
  return <RetryCachedNetworkImage {...props} />;
}
