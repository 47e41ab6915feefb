import { type CSSProperties, type ReactNode, useEffect, useRef } from 'react';
import { type BuildContext, type ModalHandle, useBuildContext } from '@/router';
import { glide } from '../gestures/glide';
import { watchDragDown } from '../gestures/watch_drag_down';
import styles from './show_app_bottom_sheet.module.css';

interface SheetOptions {
  /** The sheet's name for screen readers. */
  readonly label: string;
  readonly hasHandle?: boolean;
  readonly className?: string | undefined;
}

/** Opens a sheet at the bottom of the screen. A drag down closes it. */
export function showAppBottomSheet<T = unknown>(
  context: BuildContext,
  builder: () => ReactNode,
  { label, ...options }: SheetOptions,
): ModalHandle<T> {
  const sheet = () => <Sheet {...options}>{builder()}</Sheet>;
  return context.showModal<T>(sheet, { placement: 'bottom', label });
}

interface SheetProps extends Omit<SheetOptions, 'label'> {
  readonly children: ReactNode;
  readonly style?: CSSProperties;
}

/** In pixels per millisecond. A faster throw closes the sheet from any height. */
const throwSpeed = 0.7;

export function Sheet({ hasHandle = false, className, style, children }: SheetProps) {
  const context = useBuildContext();
  const sheet = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const element = sheet.current!;
    return watchDragDown(element, {
      move(distance) {
        element.style.transform = `translateY(${distance}px)`;
      },
      end(distance, speed) {
        if (speed > throwSpeed || distance > element.offsetHeight / 2) {
          context.close();
          return;
        }
        glide(element, '');
      },
    });
  }, [context]);
  return (
    <div ref={sheet} data-sheet className={`${styles.sheet} ${className ?? ''}`} style={style}>
      {hasHandle && <div className={styles.handle} />}
      {children}
    </div>
  );
}
