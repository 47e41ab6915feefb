import { assets } from '@/gen/assets';
import { type NetworkImageProps, RetryCachedNetworkImage } from './retry_cached_network_image';

type Props = Pick<NetworkImageProps, 'url' | 'size' | 'alt'>;

/** Stands where somebody has no picture. */
function DefaultIcon({ alt = '' }: { readonly alt?: string | undefined }) {
  return <img src={assets.items.defaultIcon} alt={alt} draggable={false} />;
}

/** Fills its place and is cut where it doesn't fit. */
export function FitNetworkImage(props: Props) {
  if (props.url === '') return <DefaultIcon alt={props.alt} />;
  return <RetryCachedNetworkImage {...props} fit="cover" />;
}

export function SafeNetworkImage(props: Props) {
  if (props.url === '') return <DefaultIcon alt={props.alt} />;
  return <RetryCachedNetworkImage {...props} />;
}

/** Fills its place and is cut at the bottom, so that faces stay in sight. */
export function AlignNetworkImage(props: Props) {
  if (props.url === '') return <DefaultIcon alt={props.alt} />;
  return <RetryCachedNetworkImage {...props} fit="cover" alignment="top center" />;
}

export function ContainNetworkImage(props: Props) {
  if (props.url === '') return <DefaultIcon alt={props.alt} />;
  return <RetryCachedNetworkImage {...props} fit="contain" />;
}

/** Of a picture that must be there: without an address it shows as a failed one. */
export function TimeLineNetworkImage(props: Props) {
  return <RetryCachedNetworkImage {...props} />;
}
