import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { SketchLogoIcon } from '@phosphor-icons/react/dist/csr/SketchLogo';
import { WarningIcon } from '@phosphor-icons/react/dist/csr/Warning';
import { XCircleIcon } from '@phosphor-icons/react/dist/csr/XCircle';
import type { CSSProperties, ReactNode } from 'react';
import type { Length } from '@/shared/themes/scale';
import { AppCircularProgressIndicator } from '../layout/app_circular_progress_indicator';
import { TicketImage } from '../pictures/ticket_image';
import styles from './app_toast.module.css';

export type ToastType = 'success' | 'error' | 'warning' | 'loading' | 'ticket' | 'diamond';
type ToastPosition = 'top' | 'bottom' | 'middle';

export interface ToastPlacement {
  readonly position?: ToastPosition;
  /** The distance to the bottom edge. Overrides the position. */
  readonly height?: Length | undefined;
}

const icons: Readonly<Record<ToastType, ReactNode>> = {
  success: <CheckCircleIcon size={24} weight="bold" color="var(--primary)" />,
  error: <XCircleIcon size={24} weight="bold" color="var(--red)" />,
  warning: <WarningIcon size={24} weight="bold" color="var(--orange)" />,
  loading: <AppCircularProgressIndicator radius={12} strokeWidth={4} />,
  ticket: <TicketImage width={28} inverted />,
  diamond: <SketchLogoIcon size={16} weight="bold" color="var(--strong)" />,
};

const borderColors: Partial<Record<ToastType, string>> = {
  ticket: '#04cc5b',
  diamond: '#4809b8',
};

const places: Readonly<Record<ToastPosition, CSSProperties>> = {
  top: { top: 102 },
  middle: { top: 'calc(50% - 50px)' },
  bottom: { bottom: 'calc(50px + var(--keyboard))' },
};

interface Props extends ToastPlacement {
  readonly message: string;
  readonly type: ToastType;
}

export function AppToast({ message, type, position = 'top', height }: Props) {
  const place = height === undefined ? places[position] : { bottom: height };
  return (
    <div className={styles.place} style={{ ...place, pointerEvents: 'none' }}>
      <div
        className={styles.toast}
        style={{ borderColor: borderColors[type] }}
        role={type === 'error' || type === 'warning' ? 'alert' : 'status'}
      >
        {icons[type]}
        <p className={styles.message}>{message}</p>
      </div>
    </div>
  );
}
