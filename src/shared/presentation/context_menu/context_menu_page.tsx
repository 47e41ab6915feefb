import { type ReactNode, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { wantsLessMotion } from '@/platform/motion';
import { useBuildContext } from '@/router';
import styles from './context_menu_page.module.css';
import { type ContextMenuAction, ContextMenuSheet } from './context_menu_sheet';
import { liftedScale } from './lifted_tile';
import { usePreviewDrag } from './use_preview_drag';

interface Props {
  /** The tile's current place; undefined if it is gone. */
  readonly home: () => DOMRect | undefined;
  readonly wasLifted: boolean;
  readonly actions: readonly ContextMenuAction[];
  readonly onTap: () => void;
  readonly onShown: () => void;
  readonly children: ReactNode;
}

const openingTime = 335;
const easeOutBack = 'cubic-bezier(0.175, 0.885, 0.32, 1.275)';
const easeInBack = 'cubic-bezier(0.6, -0.28, 0.735, 0.045)';

/** The open menu: the enlarged tile, and its actions below or beside it. */
export function ContextMenuPage(props: Props) {
  const { home, wasLifted, actions, onTap, onShown, children } = props;
  const context = useBuildContext();
  const backdrop = useRef<HTMLButtonElement>(null);
  const layout = useRef<HTMLDivElement>(null);
  const preview = useRef<HTMLDivElement>(null);
  const sheetPlace = useRef<HTMLDivElement>(null);
  const sheet = useRef<HTMLDivElement>(null);
  const isClosing = useRef(false);
  const tile = useRef(home());
  const ratio = tile.current ? tile.current.width / tile.current.height : 1;
  const duration = wantsLessMotion() ? 0 : openingTime;

  const open = useEffectEvent(() => {
    const place = tile.current;
    backdrop.current!.animate({ opacity: [0, 1] }, { duration });
    sheet.current!.animate(
      { opacity: [0, 1], transform: ['translateY(-40px) scale(0)', 'none'] },
      { duration, easing: easeOutBack },
    );
    const growing =
      place &&
      preview.current!.animate(
        { transform: [wayTo(preview.current!, place, wasLifted ? liftedScale : 1), 'none'] },
        { duration, easing: easeOutBack },
      );
    // The lifted tile stays until the preview covers it.
    const shown = requestAnimationFrame(onShown);
    return () => {
      cancelAnimationFrame(shown);
      growing?.finish();
    };
  });
  useLayoutEffect(() => open(), []);
  useLayoutEffect(() => keepWithin(sheetPlace.current!, sheet.current!), []);

  const leave = () => {
    if (!context.mounted) return;
    context.close();
    // The menu is out of sight by now, and would only block the next tap.
    context.router.finishLeaving();
  };
  const close = async () => {
    if (isClosing.current) return;
    isClosing.current = true;
    const options = { duration, fill: 'forwards' } as const;
    const place = home();
    const from = getComputedStyle(preview.current!).transform;
    backdrop.current!.animate({ opacity: 0 }, options);
    sheet.current!.animate({ opacity: 0 }, { ...options, duration: duration / 10 });
    if (place !== undefined) {
      const to = wayTo(preview.current!, place, 1, from);
      const moving = preview.current!.animate(
        { transform: [from, to] },
        { ...options, easing: easeInBack },
      );
      await moving.finished;
    }
    leave();
  };
  const tap = () => {
    onTap();
    // A page is opening over the menu, which closes once it is covered.
    setTimeout(leave, openingTime);
  };
  const bind = usePreviewDrag(layout, preview, sheetPlace, close);

  return (
    <div className={styles.page}>
      <button
        ref={backdrop}
        type="button"
        className={styles.backdrop}
        aria-label="Dismiss"
        onClick={close}
      />
      <div ref={layout} {...bind()} className={styles.layout}>
        <div className={styles.previewPlace}>
          {/* biome-ignore lint/a11y/useKeyWithClickEvents: the tile itself is a button for the keyboard */}
          {/* biome-ignore lint/a11y/noStaticElementInteractions: the tile itself is a button for the keyboard */}
          <div
            ref={preview}
            className={styles.preview}
            style={{ '--ratio': ratio } as React.CSSProperties}
            onClick={tap}
          >
            {children}
          </div>
        </div>
        <div ref={sheetPlace} className={styles.sheetPlace}>
          <div ref={sheet} className={styles.sheet}>
            <ContextMenuSheet actions={actions} onDone={close} />
          </div>
        </div>
      </div>
    </div>
  );
}

/** Scales a sheet down if it is too high, since it doesn't scroll. */
function keepWithin(room: HTMLElement, sheet: HTMLElement): () => void {
  const observer = new ResizeObserver(() => {
    sheet.style.scale = String(Math.min(1, room.clientHeight / sheet.offsetHeight));
  });
  observer.observe(room);
  observer.observe(sheet);
  return () => observer.disconnect();
}

/** The transform that moves an element to a place on the screen, whatever its current transform. */
function wayTo(element: HTMLElement, place: DOMRect, scale: number, transform = 'none'): string {
  const now = new DOMMatrix(transform === 'none' ? undefined : transform);
  const box = element.getBoundingClientRect();
  const centre = { x: box.x + box.width / 2 - now.e, y: box.y + box.height / 2 - now.f };
  const x = place.x + place.width / 2 - centre.x;
  const y = place.y + place.height / 2 - centre.y;
  return `translate(${x}px, ${y}px) scale(${(place.width / element.offsetWidth) * scale})`;
}
