import { ArrowClockwiseIcon } from '@phosphor-icons/react/dist/csr/ArrowClockwise';
import { type CSSProperties, useState } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { Length } from '@/shared/themes/scale';
import styles from './retry_cached_network_image.module.css';

export interface NetworkImageProps {
  readonly url: string;
  /** The side of the square that holds its place while it loads and after a failure. */
  readonly size: Length;
  readonly fit?: CSSProperties['objectFit'];
  readonly alignment?: CSSProperties['objectPosition'];
  /** What the picture shows; a picture without it is decoration. */
  readonly alt?: string;
}

export function RetryCachedNetworkImage({
  url,
  size,
  fit,
  alignment,
  alt = '',
}: NetworkImageProps) {
  const l10n = useL10n();
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  if (hasFailed) {
    const retry = () => {
      setAttempt(attempt + 1);
      setFailed(false);
    };
    return (
      <div className={styles.place} style={{ width: size, height: size }}>
        <button type="button" aria-label={l10n.reload} onClick={retry}>
          <ArrowClockwiseIcon size={40} color="#757575" />
        </button>
      </div>
    );
  }
  return (
    <img
      key={attempt}
      className={styles.picture}
      src={url}
      alt={alt}
      style={{ objectFit: fit, objectPosition: alignment }}
      onError={() => setFailed(true)}
    />
  );
}
