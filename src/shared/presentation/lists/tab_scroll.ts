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
 * Lets the pages of a strip of tabs share one scroll area, each with an offset of its own. Only the
 * page that shows follows the area; the lists in the others stand still.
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

  /** Gives the page that comes its offset, before it is seen. */
  prepare(from: number, to: number): void {
    const now = this.#page(from).offset;
    const pinned = this.#pinnedAt();
    const page = this.#page(to);
    // While the header is in view it stays as it is; once it is gone, a page may be further down.
    page.offset = now < pinned ? now : Math.max(page.offset, pinned);
    for (const listener of page.listeners) listener(page.offset, false);
  }

  /** Another page takes over the scroll area, at the offset it was prepared for. */
  change(from: number, to: number): void {
    this.prepare(from, to);
    this.shared.element.scrollTop = this.#page(to).offset;
  }

  /** How far each page that doesn't have the scroll area must be moved to be seen at its own offset. */
  shifts(): (index: number) => number {
    const offset = this.shared.offset();
    return (index) => (index === this.tabs.index ? 0 : offset - this.#page(index).offset);
  }

  /**
   * Remembers how far the shown page is scrolled, and has a short one fill the view, so that the
   * header can be scrolled away over every page.
   */
  watch(): () => void {
    // Asked for only when another page has taken over, the offset would be that of the new page.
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
