import { type KeyboardEvent, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { AppRouter } from '@/router';
import { RouterView } from '@/router/router_view';
import { useControlNames } from '@/shared/l10n/control_names';
import { useProviderRef, useWatch } from '@/state/react';
import { useGestures } from '../gestures/use_gestures';
import styles from './app_pip_view.module.css';
import {
  cornerOffsets,
  nearestCorner,
  type Offset,
  type Padding,
  type PIPViewCorner,
  type Size,
} from './corners';
import { InPIPView, isFloatingPIPViewProvider } from './pip_state';

interface Props {
  readonly router: AppRouter;
  /** The size of the small window. */
  readonly size: Size;
}

/** A floating window with a router of its own: small in a corner, or as large as the screen. */
export function AppPIPView({ router, size }: Props) {
  const ref = useProviderRef();
  const names = useControlNames();
  const isFloating = useWatch(isFloatingPIPViewProvider);
  const place = useRef<HTMLDivElement>(null);
  const view = useRef<HTMLDivElement>(null);
  const frame = useRef<HTMLButtonElement>(null);
  const [corner, setCorner] = useState<PIPViewCorner>('topRight');
  const [screen, setScreen] = useState<ScreenSpace>();
  // It opens as large as the page that it replaces, and shrinks from there.
  const [hasOpened, setOpened] = useState(false);
  const isSmall = isFloating && hasOpened;

  useLayoutEffect(() => {
    const measure = () => setScreen(spaceOf(place.current!));
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(place.current!);
    window.visualViewport?.addEventListener('resize', measure);
    window.visualViewport?.addEventListener('scroll', measure);
    const opening = requestAnimationFrame(() => setOpened(true));
    return () => {
      observer.disconnect();
      window.visualViewport?.removeEventListener('resize', measure);
      window.visualViewport?.removeEventListener('scroll', measure);
      cancelAnimationFrame(opening);
    };
  }, []);

  useEffect(() => {
    if (!isFloating) view.current!.querySelector<HTMLElement>('[data-route]:not([inert])')?.focus();
  }, [isFloating]);

  const offsets = screen && cornerOffsets(screen.size, size, screen.padding);
  const at: Offset = (isSmall && offsets?.[corner]) || { x: 0, y: 0 };
  const bind = useGestures(
    frame,
    {
      onDrag({ first, last, movement: [x, y], tap }) {
        if (tap || offsets === undefined) return;
        const element = view.current!;
        const from = offsets[corner];
        const now = { x: from.x + x, y: from.y + y };
        if (first) element.toggleAttribute('data-dragged', true);
        element.style.transform = `translate(${now.x}px, ${now.y}px)`;
        if (!last) return;
        element.toggleAttribute('data-dragged', false);
        const next = nearestCorner(offsets, now);
        element.style.transform = `translate(${offsets[next].x}px, ${offsets[next].y}px)`;
        setCorner(next);
      },
    },
    { enabled: isFloating },
  );
  const onKeyDown = (event: KeyboardEvent) => {
    const next = cornerAfter(corner, event.key);
    if (next === undefined) return;
    event.preventDefault();
    setCorner(next);
  };

  return (
    <div ref={place} className={styles.place} style={{ pointerEvents: 'none' }}>
      <div
        ref={view}
        className={styles.view}
        style={{ transform: `translate(${at.x}px, ${at.y}px)` }}
      >
        <div
          className={styles.page}
          style={isSmall && screen ? small(screen.size, size) : undefined}
          inert={isFloating}
        >
          <InPIPView value={true}>
            <RouterView router={router} />
          </InPIPView>
        </div>
        {isFloating && (
          <button
            ref={frame}
            type="button"
            {...bind()}
            className={styles.frame}
            style={size}
            aria-label={names.enlarge}
            onClick={() => ref.notifier(isFloatingPIPViewProvider).set(false)}
            onKeyDown={onKeyDown}
          />
        )}
      </div>
    </div>
  );
}

interface ScreenSpace {
  readonly size: Size;
  readonly padding: Padding;
}

/** In pixels: the height of the bars at the top and bottom of most screens. */
const barHeight = 56;

function spaceOf(place: HTMLElement): ScreenSpace {
  const style = getComputedStyle(place);
  const length = (name: string) => Number.parseFloat(style.getPropertyValue(name)) || 0;
  return {
    size: { width: place.clientWidth, height: place.clientHeight },
    padding: {
      top: length('--safe-top') + barHeight,
      right: length('--safe-right'),
      bottom: length('--safe-bottom') + length('--keyboard') + barHeight,
      left: length('--safe-left'),
    },
  };
}

/** The page keeps its full size. It is scaled down, and clipped to the window. */
function small(screen: Size, { width, height }: Size) {
  const scale = Math.max(width / screen.width, height / screen.height);
  const aside = (screen.width - width / scale) / 2;
  const above = (screen.height - height / scale) / 2;
  const x = (width - screen.width) / 2;
  const y = (height - screen.height) / 2;
  return {
    transform: `translate(${x}px, ${y}px) scale(${scale})`,
    clipPath: `inset(${above}px ${aside}px round ${10 / scale}px)`,
  };
}

function cornerAfter(corner: PIPViewCorner, key: string): PIPViewCorner | undefined {
  const isTop = corner.startsWith('top');
  const isLeft = corner.endsWith('Left');
  switch (key) {
    case 'ArrowUp':
      return isLeft ? 'topLeft' : 'topRight';
    case 'ArrowDown':
      return isLeft ? 'bottomLeft' : 'bottomRight';
    case 'ArrowLeft':
      return isTop ? 'topLeft' : 'bottomLeft';
    case 'ArrowRight':
      return isTop ? 'topRight' : 'bottomRight';
    default:
      return undefined;
  }
}
