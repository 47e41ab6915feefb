import { useEffect, useState } from 'react';
import Cropper from 'react-easy-crop';
import { useAddress } from '@/shared/hooks/use_address';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { Crop } from './save_cover';

interface Props {
  readonly picture: Blob;
  readonly onCropped: (crop: Crop) => void;
  readonly onMoved: (isMoved: boolean) => void;
}

/** A fixed frame with the proportions of a cover, under which the picture is moved and zoomed. */
export function CoverCropper({ picture, onCropped, onMoved }: Props) {
  const address = useAddress(picture);
  if (address === undefined) return null;
  // The key resets position and zoom for each picture.
  const takeArea = (area: Crop['area']) => onCropped({ picture, area });
  return <Frame key={address} address={address} onArea={takeArea} onMoved={onMoved} />;
}

interface FrameProps extends Pick<Props, 'onMoved'> {
  readonly address: string;
  readonly onArea: (area: Crop['area']) => void;
}

function Frame({ address, onArea, onMoved }: FrameProps) {
  const l10n = useL10n();
  const [offset, setOffset] = useState({ x: 0, y: 0 });
  const [zoom, setZoom] = useState(1);
  const isMoved = zoom !== 1 || offset.x !== 0 || offset.y !== 0;
  useEffect(() => onMoved(isMoved), [onMoved, isMoved]);
  return (
    <Cropper
      image={address}
      aspect={2 / 3}
      crop={offset}
      zoom={zoom}
      onCropChange={setOffset}
      onZoomChange={setZoom}
      onCropAreaChange={(_, pixels) => onArea(pixels)}
      cropperProps={{ role: 'group', 'aria-label': l10n.coverImage }}
    />
  );
}
