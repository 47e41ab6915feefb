import {
  type RefObject,
  startTransition,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
} from 'react';
import { wantsLessMotion } from '@/platform/motion';
import { useDragSpeed } from '../gestures/finger_speed';
import { scrolls } from '../gestures/scrolls';
import { useGestures } from '../gestures/use_gestures';
import type { AppTabs } from './app_tabs';
import type { TabScroll } from './tab_scroll';

interface Pages {
  /** Contains the pages, each with its index in `data-page`. */
  readonly place: RefObject<HTMLElement | null>;
  readonly scroll: TabScroll | null;
  readonly count: number;
  readonly canSwipe: boolean;
  /** Renders a page that a drag is about to show. */
  readonly make: (index: number) => void;
}

const usualGlideTime = 250;
/** In pixels per millisecond. A faster throw turns the page from any distance. */
const throwSpeed = 0.4;

/** Moves the pages of tabs sideways, with a finger or after a change of the selected tab. */
export function useTabMovement(
  tabs: AppTabs,
  { place, scroll, count, canSwipe, make }: Pages,
): ReturnType<typeof useGestures> {
  const shown = useRef(tabs.index);
  const isMoving = useRef(false);
  /** The position between two tabs at which a finger has just thrown the pages. */
  const thrownFrom = useRef<number>(undefined);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  const speedOf = useDragSpeed();

  const elements = () => place.current!.children as HTMLCollectionOf<HTMLElement>;
  /** Puts the pages side by side, each shifted by `distanceOf` in widths of a page. */
  const draw = (distanceOf: (index: number) => number, duration: number) => {
    const shiftOf = scroll?.shifts();
    for (const page of elements()) {
      const index = Number(page.dataset.page);
      const distance = distanceOf(index);
      const down = shiftOf?.(index) ?? 0;
      page.style.transitionDuration = `${duration}ms`;
      page.style.transform = `translate(${distance * 100}%, ${down}px)`;
      page.toggleAttribute('data-moves', Math.abs(distance) <= 1);
    }
  };
  const settle = () => {
    isMoving.current = false;
    for (const page of elements()) {
      page.style.transitionDuration = '0s';
      page.style.transform = '';
      page.removeAttribute('data-moves');
    }
  };
  const glide = (distanceOf: (index: number) => number, time = usualGlideTime) => {
    const duration = wantsLessMotion() ? 0 : time;
    draw(distanceOf, duration);
    tabs.move(tabs.index, duration);
    clearTimeout(settling.current);
    settling.current = setTimeout(settle, duration);
  };
  useEffect(() => () => clearTimeout(settling.current), []);

  const show = useEffectEvent((to: number) => {
    const from = shown.current;
    if (from === to) return;
    shown.current = to;
    scroll?.change(from, to);
    // The two pages are adjacent during the animation, even if there are others between them.
    const side = Math.sign(to - from);
    const away = (index: number) => 2 * Math.sign(index - to);
    const start = thrownFrom.current;
    thrownFrom.current = undefined;
    if (start !== undefined) draw((index) => index - start, 0);
    else if (!isMoving.current) {
      draw((index) => (index === from ? 0 : index === to ? side : away(index)), 0);
    }
    // Forces a layout, so that the transition starts from there.
    place.current!.getBoundingClientRect();
    glide((index) => (index === from ? -side : index === to ? 0 : away(index)), tabs.glideTime);
  });
  useLayoutEffect(() => show(tabs.index), [tabs.index]);

  return useGestures(
    place,
    {
      onDrag(drag) {
        const { first, last, event, cancel, memo: neighbour } = drag;
        const [x] = drag.movement;
        const [speed] = speedOf(drag);
        if (first) {
          const isMouse = (event as PointerEvent).pointerType === 'mouse';
          if (isMouse || scrollsSideways(event.target, place.current!)) return cancel();
          clearTimeout(settling.current);
          isMoving.current = true;
        }
        const width = place.current!.clientWidth;
        const next = tabs.index - Math.sign(x);
        const isEnd = next < 0 || next >= count;
        if (next !== neighbour && !isEnd) {
          // Rendering the page must not interrupt the drag.
          startTransition(() => make(next));
          scroll?.prepare(tabs.index, next);
        }
        const position = tabs.index - (isEnd ? x / 4 : x) / width;
        if (!last) {
          draw((index) => index - position, 0);
          tabs.move(position, 0);
          return next;
        }
        const isThrown = speed * Math.sign(x) > throwSpeed;
        if (isEnd || x === 0 || !(isThrown || Math.abs(x) > width / 2)) {
          glide((index) => index - tabs.index);
          return;
        }
        thrownFrom.current = position;
        tabs.select(next);
      },
    },
    // The arrow keys move the caret of a text.
    { enabled: canSwipe, drag: { axis: 'x', pointer: { keys: false } } },
  );
}

function scrollsSideways(target: EventTarget | null, within: HTMLElement): boolean {
  for (let element = target as Element | null; element && element !== within; ) {
    if (scrolls(element, 'X')) return true;
    element = element.parentElement;
  }
  return false;
}
