import type { CSSProperties } from 'react';
import { assets } from '@/gen/assets';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { Length } from '@/shared/themes/scale';
import styles from './ticket_image.module.css';

interface Props {
  readonly width: Length;
  /** Green with white letters instead of white with green ones. */
  readonly inverted: boolean;
  readonly disabled?: boolean;
}

/** One free ticket. */
export function TicketImage({ width, inverted, disabled = false }: Props) {
  const l10n = useL10n();
  const side = typeof width === 'number' ? `${width}px` : width;
  const look = disabled ? styles.disabled : inverted ? styles.inverted : '';
  return (
    <span
      className={`${styles.ticket} ${look}`}
      style={{ '--width': side, '--shape': `url("/${assets.items.ticket}")` } as CSSProperties}
    >
      <span className={styles.paper} />
      <span className={`${styles.words} ${inverted ? styles.white : ''}`}>
        <span className={styles.free}>{l10n.free}</span>
        <span className={styles.name}>{l10n.ticket}</span>
      </span>
    </span>
  );
}
