import { useDrag } from '@use-gesture/react';
import {
  Children,
  isValidElement,
  type ReactNode,
  startTransition,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { wantsLessMotion } from '@/platform/motion';
import { useDragSpeed } from '../gestures/finger_speed';
import styles from './app_tab_pages.module.css';
import type { AppTabs } from './app_tabs';
import { CurrentScrollView } from './scroll_area';
import { TabScroll } from './tab_scroll';

interface Props {
  readonly tabs: AppTabs;
  readonly canSwipe?: boolean;
  /** One page for each tab. */
  readonly children: ReactNode;
}

const glideTime = () => (wantsLessMotion() ? 0 : 250);
/** In pixels per millisecond: thrown faster than this, a page goes from any distance. */
const throwSpeed = 0.4;

/**
 * The pages of a strip of tabs. A page is made when it is first shown and stays as it was left. In a
 * ScrollArea the pages scroll with what stands above them; elsewhere each has a ScrollArea of its own.
 */
export function AppTabPages({ tabs, canSwipe = true, children }: Props) {
  // A page that is left out for a while keeps the places of the others.
  const pages = Children.toArray(children).map((page, index) => ({
    key: (isValidElement(page) && page.key) || String(index),
    page,
  }));
  const shared = useContext(CurrentScrollView);
  const place = useRef<HTMLDivElement>(null);
  const [made, setMade] = useState<ReadonlySet<string>>(new Set());
  const shown = useRef(tabs.index);
  const isMoving = useRef(false);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  const scrolls = useRef<TabScroll>(null);
  if (shared !== undefined) scrolls.current ??= new TabScroll(shared, tabs, place);

  const make = (index: number) => {
    const key = pages[index]?.key;
    if (key !== undefined && !made.has(key)) setMade((others) => new Set(others).add(key));
  };
  make(tabs.index);

  /** Puts the pages side by side, each as many widths away as `distanceOf` says. */
  const draw = (distanceOf: (index: number) => number, duration: number) => {
    const shiftOf = scrolls.current?.shifts();
    for (const page of place.current!.children as HTMLCollectionOf<HTMLElement>) {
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
    for (const page of place.current!.children as HTMLCollectionOf<HTMLElement>) {
      page.style.transitionDuration = '0s';
      page.style.transform = '';
      page.removeAttribute('data-moves');
    }
  };
  const glide = (distanceOf: (index: number) => number) => {
    const duration = glideTime();
    draw(distanceOf, duration);
    tabs.move(tabs.index, duration);
    clearTimeout(settling.current);
    settling.current = setTimeout(settle, duration);
  };
  useEffect(() => () => clearTimeout(settling.current), []);

  useLayoutEffect(() => {
    const from = shown.current;
    const to = tabs.index;
    if (from === to) return;
    shown.current = to;
    scrolls.current?.change(from, to);
    // The two stand side by side, also when there are others between them.
    const side = Math.sign(to - from);
    const away = (index: number) => 2 * Math.sign(index - to);
    if (!isMoving.current) {
      draw((index) => (index === from ? 0 : index === to ? side : away(index)), 0);
      // The browser has to see where they start.
      place.current!.getBoundingClientRect();
    }
    glide((index) => (index === from ? -side : index === to ? 0 : away(index)));
  }, [tabs.index]);

  useLayoutEffect(() => scrolls.current?.watch(), []);

  const speedOf = useDragSpeed();
  const bind = useDrag(
    (drag) => {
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
      const isEnd = pages[next] === undefined;
      if (next !== neighbour && !isEnd) {
        // The finger goes on while the page is made.
        startTransition(() => make(next));
        scrolls.current?.prepare(tabs.index, next);
      }
      if (!last) {
        const position = tabs.index - (isEnd ? x / 4 : x) / width;
        draw((index) => index - position, 0);
        tabs.move(position, 0);
        return next;
      }
      const isThrown = speed * Math.sign(x) > throwSpeed;
      if (!isEnd && x !== 0 && (isThrown || Math.abs(x) > width / 2)) tabs.select(next);
      else glide((index) => index - tabs.index);
    },
    { axis: 'x', filterTaps: true, enabled: canSwipe },
  );

  return (
    <div
      ref={place}
      {...bind()}
      className={`${styles.pages} ${shared === undefined ? styles.own : ''}`}
    >
      {pages.map(({ key, page }, index) =>
        made.has(key) ? (
          <div
            key={key}
            id={tabs.pageId(index)}
            role="tabpanel"
            aria-labelledby={tabs.tabId(index)}
            data-page={index}
            inert={index !== tabs.index}
            className={`${styles.page} ${index === tabs.index ? '' : styles.away}`}
          >
            <CurrentScrollView value={scrolls.current?.viewOf(index)}>{page}</CurrentScrollView>
          </div>
        ) : null,
      )}
    </div>
  );
}

function scrollsSideways(target: EventTarget | null, within: HTMLElement): boolean {
  for (let element = target as Element | null; element && element !== within; ) {
    const isWider = element.scrollWidth > element.clientWidth;
    if (isWider && /auto|scroll/.test(getComputedStyle(element).overflowX)) return true;
    element = element.parentElement;
  }
  return false;
}
