import { useState } from 'react';
import Cropper from 'react-easy-crop';
import { useAddress } from '@/shared/hooks/use_address';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { Crop } from './save_cover';

interface Props {
  readonly picture: Blob;
  readonly onCropped: (crop: Crop) => void;
}

/** A fixed frame with the proportions of a cover, under which the picture is moved and zoomed. */
export function CoverCropper({ picture, onCropped }: Props) {
  const address = useAddress(picture);
  if (address === undefined) return null;
  // The key resets position and zoom for each picture.
  return <Frame key={address} address={address} picture={picture} onCropped={onCropped} />;
}

function Frame({ address, picture, onCropped }: Props & { readonly address: string }) {
  const l10n = useL10n();
  const [offset, setOffset] = useState({ x: 0, y: 0 });
  const [zoom, setZoom] = useState(1);
  const isMoved = zoom !== 1 || offset.x !== 0 || offset.y !== 0;
  return (
    <Cropper
      image={address}
      aspect={2 / 3}
      crop={offset}
      zoom={zoom}
      onCropChange={setOffset}
      onZoomChange={setZoom}
      onCropAreaChange={(_, pixels) => onCropped({ picture, area: pixels, isMoved })}
      cropperProps={{ role: 'group', 'aria-label': l10n.coverImage }}
    />
  );
}
