import { useDrag } from '@use-gesture/react';
import { Children, type ReactNode, useContext, useLayoutEffect, useRef, useState } from 'react';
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

const glideTime = 250;

/**
 * The pages of a strip of tabs. A page is made when it is first shown and stays as it was left. In a
 * ScrollArea the pages scroll with what stands above them; elsewhere each has a ScrollArea of its own.
 */
export function AppTabPages({ tabs, canSwipe = true, children }: Props) {
  const pages = Children.toArray(children);
  const shared = useContext(CurrentScrollView);
  const place = useRef<HTMLDivElement>(null);
  const [made, setMade] = useState<ReadonlySet<number>>(() => new Set([tabs.index]));
  const shown = useRef(tabs.index);
  const isMoving = useRef(false);
  const scrolls = useRef<TabScroll>(null);
  if (shared !== undefined) scrolls.current ??= new TabScroll(shared, tabs, place);

  const make = (index: number) => {
    if (index >= 0 && index < pages.length && !made.has(index)) setMade(new Set(made).add(index));
  };
  if (!made.has(tabs.index)) make(tabs.index);

  /** Draws the pages as far along as `position`, which lies between two of them. */
  const draw = (position: number, duration: number) => {
    for (const page of place.current!.children as HTMLCollectionOf<HTMLElement>) {
      const distance = Number(page.dataset.page) - position;
      const down = scrolls.current?.shift(Number(page.dataset.page)) ?? 0;
      page.style.transitionDuration = `${duration}ms`;
      page.style.transform = `translate(${distance * 100}%, ${down}px)`;
      page.toggleAttribute('data-moves', true);
    }
    tabs.move(position, duration);
  };
  const settle = () => {
    isMoving.current = false;
    for (const page of place.current!.children as HTMLCollectionOf<HTMLElement>) {
      page.style.transitionDuration = '0s';
      page.style.transform = '';
      page.removeAttribute('data-moves');
    }
  };

  useLayoutEffect(() => {
    const from = shown.current;
    if (from === tabs.index) return;
    shown.current = tabs.index;
    scrolls.current?.change(from, tabs.index);
    if (!isMoving.current) {
      draw(from, 0);
      // The browser has to see where they start.
      place.current!.getBoundingClientRect();
    }
    const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches;
    draw(tabs.index, isCalm ? 0 : glideTime);
    const arrived = setTimeout(settle, isCalm ? 0 : glideTime);
    return () => clearTimeout(arrived);
  }, [tabs.index]);

  useLayoutEffect(() => scrolls.current?.watch(), []);

  const bind = useDrag(
    ({ first, last, movement: [x], velocity: [speed], direction: [way], event, cancel }) => {
      if (first && scrollsSideways(event.target, place.current!)) return cancel();
      const width = place.current!.clientWidth;
      const next = tabs.index - Math.sign(x);
      if (first) {
        make(next);
        scrolls.current?.prepare(tabs.index, next);
        isMoving.current = true;
      }
      const isEnd = next < 0 || next >= pages.length;
      const position = tabs.index - (isEnd ? x / 4 : x) / width;
      if (!last) return draw(position, 0);
      const isThrown = speed > 0.4 && way === Math.sign(x);
      if (!isEnd && x !== 0 && (isThrown || Math.abs(x) > width / 2)) return tabs.select(next);
      draw(tabs.index, glideTime);
      setTimeout(settle, glideTime);
    },
    { axis: 'x', filterTaps: true, pointer: { touch: true }, enabled: canSwipe },
  );

  return (
    <div
      ref={place}
      {...bind()}
      className={`${styles.pages} ${shared === undefined ? styles.own : ''}`}
    >
      {pages.map((page, index) =>
        made.has(index) ? (
          <div
            // biome-ignore lint/suspicious/noArrayIndexKey: the place is the tab's identity
            key={index}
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
