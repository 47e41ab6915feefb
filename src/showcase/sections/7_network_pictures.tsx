import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import {
  AlignNetworkImage,
  ContainNetworkImage,
  FitNetworkImage,
  SafeNetworkImage,
} from '@/shared/presentation/pictures/network_images';
import { RetryCachedNetworkImage } from '@/shared/presentation/pictures/retry_cached_network_image';
import { Specimen } from '../specimen';

export const title = 'Network pictures';

const wide = `${location.origin}/drawn/600x300/sunset%20over%20the%20sea.webp`;
const box = { width: 140, height: 140, background: 'var(--surface-tertiary)' };

export function Section() {
  const kinds = { FitNetworkImage, AlignNetworkImage, ContainNetworkImage, SafeNetworkImage };
  return (
    <>
      {Object.entries(kinds).map(([name, Kind]) => (
        <Specimen key={name} name={name}>
          <div style={box}>
            <Kind url={wide} size={140} alt="A sunset over the sea" />
          </div>
          <div style={box}>
            <Kind url="" size={140} />
          </div>
        </Specimen>
      ))}
      <Specimen name="A picture that isn't there">
        <div style={box}>
          <RetryCachedNetworkImage url={`${location.origin}/missing.webp`} size={140} />
        </div>
      </Specimen>
      <Specimen name="AppRoundImage">
        <AppRoundImage url={`${location.origin}/face/hana_draws.webp`} size={56} alt="hana_draws" />
        <AppRoundImage url="" size={56} />
      </Specimen>
    </>
  );
}
