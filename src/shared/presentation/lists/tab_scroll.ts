import type { RefObject } from 'react';
import type { AppTabs } from './app_tabs';
import type { ScrollView } from './scroll_area';
import { topWithin } from './use_list_top';

interface PageScroll {
  readonly view: ScrollView;
  readonly listeners: Set<(offset: number, isScrolling: boolean) => void>;
  offset: number;
}

/**
 * Lets the pages of a tab strip share one scroll area, with an offset for each. Only the lists of
 * the visible page follow the scrolling.
 */
export class TabScroll {
  readonly #pages = new Map<number, PageScroll>();

  constructor(
    private readonly shared: ScrollView,
    private readonly tabs: AppTabs,
    private readonly place: RefObject<HTMLElement | null>,
  ) {}

  viewOf(index: number): ScrollView {
    return this.#page(index).view;
  }

  /** Sets the offset of the next page before it becomes visible. */
  prepare(from: number, to: number): void {
    const now = this.#page(from).offset;
    const pinned = this.#pinnedAt();
    const page = this.#page(to);
    // A visible header stays where it is. Once it is out of view, a page may be scrolled further.
    page.offset = now < pinned ? now : Math.max(page.offset, pinned);
    for (const listener of page.listeners) listener(page.offset, false);
  }

  /** The next page takes over the scroll area, at its prepared offset. */
  change(from: number, to: number): void {
    this.prepare(from, to);
    this.shared.element.scrollTop = this.#page(to).offset;
  }

  /** The vertical shift that shows each of the other pages at its own offset. */
  shifts(): (index: number) => number {
    const offset = this.shared.offset();
    return (index) => (index === this.tabs.index ? 0 : offset - this.#page(index).offset);
  }

  /**
   * Records the offset of the visible page. Also makes short pages fill the view, so that the
   * header can be scrolled away on every page.
   */
  watch(): () => void {
    // Recorded continuously: once another page has taken over, the area has that page's offset.
    const stop = this.shared.watchOffset((offset) => {
      this.#page(this.tabs.index).offset = offset;
    });
    const area = this.shared.element;
    const observer = new ResizeObserver(() => {
      const height = area.clientHeight - (this.tabs.bar?.offsetHeight ?? 0);
      this.place.current!.style.minHeight = `${height}px`;
    });
    observer.observe(area);
    return () => {
      stop();
      observer.disconnect();
    };
  }

  #pinnedAt(): number {
    const barHeight = this.tabs.bar?.offsetHeight ?? 0;
    return topWithin(this.place.current, this.shared.element) - barHeight;
  }

  #page(index: number): PageScroll {
    const held = this.#pages.get(index);
    if (held !== undefined) return held;
    const listeners: PageScroll['listeners'] = new Set();
    const isShown = () => index === this.tabs.index;
    const page: PageScroll = {
      listeners,
      offset: 0,
      view: {
        element: this.shared.element,
        isReversed: this.shared.isReversed,
        offset: () => (isShown() ? this.shared.offset() : page.offset),
        scrollTo: (offset, behavior) => {
          if (isShown()) this.shared.scrollTo(offset, behavior);
          else page.offset = offset;
        },
        watchOffset: (listener) => {
          listeners.add(listener);
          const stop = this.shared.watchOffset((offset, isScrolling) => {
            if (isShown()) listener(offset, isScrolling);
          });
          return () => {
            listeners.delete(listener);
            stop();
          };
        },
      },
    };
    this.#pages.set(index, page);
    return page;
  }
}
