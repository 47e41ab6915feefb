import {
  Children,
  isValidElement,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import styles from './app_tab_pages.module.css';
import type { AppTabs } from './app_tabs';
import { CurrentScrollView } from './scroll_area';
import { TabScroll } from './tab_scroll';
import { useTabMovement } from './use_tab_movement';

interface Props {
  readonly tabs: AppTabs;
  readonly canSwipe?: boolean;
  /** One page for each tab. */
  readonly children: ReactNode;
}

/**
 * The pages of a strip of tabs. A page is rendered when it is first selected, and keeps its state.
 * Inside a ScrollArea the pages scroll with the content above them; otherwise each has a ScrollArea
 * of its own.
 */
export function AppTabPages({ tabs, canSwipe = true, children }: Props) {
  // A page that is left out for a while doesn't change the keys of the others.
  const pages = Children.toArray(children).map((page, index) => ({
    key: (isValidElement(page) && page.key) || String(index),
    page,
  }));
  const shared = useContext(CurrentScrollView);
  const place = useRef<HTMLDivElement>(null);
  const [made, setMade] = useState<ReadonlySet<string>>(new Set());
  const scroll = useRef<TabScroll>(null);
  if (shared !== undefined) scroll.current ??= new TabScroll(shared, tabs, place);

  const make = (index: number) => {
    const key = pages[index]?.key;
    if (key !== undefined && !made.has(key)) setMade((others) => new Set(others).add(key));
  };
  make(tabs.index);

  const bind = useTabMovement(tabs, {
    place,
    scroll: scroll.current,
    count: pages.length,
    canSwipe,
    make,
  });
  useLayoutEffect(() => scroll.current?.watch(), []);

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
            <CurrentScrollView value={scroll.current?.viewOf(index)}>{page}</CurrentScrollView>
          </div>
        ) : null,
      )}
    </div>
  );
}
