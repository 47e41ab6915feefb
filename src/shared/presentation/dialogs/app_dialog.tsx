import { type CSSProperties, type ReactNode, useId, useLayoutEffect, useRef } from 'react';
import type { Length } from '@/shared/themes/scale';
import styles from './app_dialog.module.css';

interface Props {
  readonly title: ReactNode;
  readonly children: ReactNode;
  /** The smallest distance to the screen's edges. */
  readonly insetPadding?: Length;
  readonly radius?: Length;
  readonly className?: string | undefined;
  readonly style?: CSSProperties;
}

/** The panel of every dialog. Its title is also the dialog's name for screen readers. */
export function AppDialog({ title, children, insetPadding, radius, className, style }: Props) {
  const panel = useRef<HTMLDivElement>(null);
  const titleId = useId();
  useLayoutEffect(() => {
    panel.current?.closest('[role="dialog"]')?.setAttribute('aria-labelledby', titleId);
  }, [titleId]);
  return (
    <div className={styles.place} style={{ padding: insetPadding }}>
      <div
        ref={panel}
        className={`${styles.panel} ${className ?? ''}`}
        style={{ borderRadius: radius, ...style }}
      >
        <h2 id={titleId} className={styles.title}>
          {title}
        </h2>
        {children}
      </div>
    </div>
  );
}
