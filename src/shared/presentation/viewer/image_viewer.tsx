import { XIcon } from '@phosphor-icons/react/dist/csr/X';
import { type KeyboardEvent, useRef } from 'react';
import { useBuildContext } from '@/router';
import { useAddress } from '@/shared/hooks/use_address';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useProviderRef } from '@/state/react';
import { SafeNetworkImage } from '../pictures/network_images';
import { onShare } from '../pictures/on_share';
import { useFailureReport } from '../use_failure_report';
import styles from './image_viewer.module.css';
import { useZoom } from './use_zoom';

interface Props {
  readonly url: string;
  readonly image?: Blob | string | undefined;
}

const keyZooms: Partial<Record<string, number>> = { '+': 1.25, '-': 0.8 };

export function ImageViewer({ url, image }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const report = useFailureReport();
  const viewer = useRef<HTMLDivElement>(null);
  const stage = useRef<HTMLDivElement>(null);
  const picture = useRef<HTMLDivElement>(null);
  const backdrop = useRef<HTMLDivElement>(null);
  const close = () => context.close();
  const { bind, zoomBy, reset } = useZoom(
    { viewer, stage, picture, backdrop },
    {
      onClose: close,
      onHeld: () => onShare(context, ref, { imageUrl: url, image }).catch(report),
    },
  );
  const onKeyDown = ({ key }: KeyboardEvent) => {
    const factor = keyZooms[key];
    if (factor !== undefined) zoomBy(factor);
    else if (key === '0') reset();
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keyboard has the close button and its keys
    <div
      ref={viewer}
      className={styles.viewer}
      {...bind()}
      // Keeps the focus on the close button, which also handles the keys.
      onMouseDown={(event) => event.preventDefault()}
    >
      <div ref={backdrop} className={styles.backdrop} />
      <div ref={stage} className={styles.stage}>
        <div ref={picture} className={styles.picture}>
          {image === undefined ? (
            <SafeNetworkImage url={url} size="100vw" alt={l10n.illustration} />
          ) : (
            <PictureAtHand image={image} />
          )}
        </div>
      </div>
      <button
        type="button"
        className={styles.close}
        aria-label={l10n.close}
        autoFocus
        onKeyDown={onKeyDown}
        onClick={(event) => {
          event.stopPropagation();
          close();
        }}
      >
        <XIcon />
      </button>
    </div>
  );
}

function PictureAtHand({ image }: { readonly image: Blob | string }) {
  const l10n = useL10n();
  const address = useAddress(image);
  return <img src={address} alt={l10n.illustration} draggable={false} />;
}
