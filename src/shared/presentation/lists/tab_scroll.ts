import type { RefObject } from 'react';
import type { AppTabs } from './app_tabs';
import type { ScrollView } from './scroll_area';
import { topWithin } from './use_list_top';

interface PageScroll {
  readonly view: ScrollView;
  readonly listeners: Set<(offset: number, isScrolling: boolean) => void>;
  readonly resizeListeners: Set<() => void>;
  offset: number;
}

/** In pixels. Rounded heights may leave the end of a short page this far above the pinned strip. */
const tolerance = 2;

/**
 * Lets the pages of a tab strip share one scroll area, with an offset for each. Only the lists of
 * the visible page follow the scrolling.
 */
export class TabScroll {
  readonly #pages = new Map<number, PageScroll>();
  /** Before the first measurement, no header is out of view. */
  #lastPinnedAt = Number.POSITIVE_INFINITY;
  #lastWidth = 0;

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
    this.#fillView();
    const now = this.#page(from).offset;
    const pinned = this.#pinnedAt();
    const page = this.#page(to);
    // A visible header stays where it is. Once it is out of view, a page may be scrolled further.
    moveTo(page, now < pinned - tolerance ? now : Math.max(page.offset, pinned));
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
    const stopResizing = this.shared.watchResize(() => this.#keepPlaces());
    const { element } = this.shared;
    const areaObserver = new ResizeObserver(() => this.#fillView());
    areaObserver.observe(element);
    const contentObserver = new ResizeObserver(() => {
      this.#lastPinnedAt = this.#pinnedAt();
    });
    contentObserver.observe(element.firstElementChild!);
    return () => {
      stop();
      stopResizing();
      areaObserver.disconnect();
      contentObserver.disconnect();
    };
  }

  #fillView(): void {
    const height = this.shared.element.clientHeight - this.#barHeight();
    this.place.current!.style.minHeight = `${height}px`;
  }

  /** After a resize, each list has its place again, and a header that was out of view stays so. */
  #keepPlaces(): void {
    const { clientWidth, clientHeight } = this.shared.element;
    // A covered page may have no layout.
    if (clientHeight === 0) return;
    const before = this.#lastPinnedAt;
    const place = this.place.current!;
    this.#fillView();
    // A browser's bar or a keyboard changes the height only, which hidden lists don't depend on.
    place.toggleAttribute('data-measured', clientWidth !== this.#lastWidth);
    this.#lastWidth = clientWidth;
    for (const [index, page] of this.#pages) {
      const scrolled = page.offset - before;
      for (const listener of page.resizeListeners) listener();
      if (scrolled < -tolerance) continue;
      const pinned = this.#pinnedAt();
      // Before its first row has reached the strip, a list only follows the header.
      const isAtStart = pinned !== before && scrolled < this.#barHeight();
      moveTo(page, Math.max(isAtStart ? pinned + scrolled : page.view.offset(), pinned));
      const isThere = index !== this.tabs.index || page.offset === this.shared.offset();
      // Even to the same offset, it would end a running scroll.
      if (!isThere) this.shared.scrollTo(page.offset);
    }
    place.removeAttribute('data-measured');
    this.#lastPinnedAt = this.#pinnedAt();
  }

  /** The offset from which on the strip stays at the top, with the header out of view. */
  #pinnedAt(): number {
    return topWithin(this.place.current, this.shared.element) - this.#barHeight();
  }

  #barHeight(): number {
    return this.tabs.bar?.offsetHeight ?? 0;
  }

  #page(index: number): PageScroll {
    const held = this.#pages.get(index);
    if (held !== undefined) return held;
    const listeners: PageScroll['listeners'] = new Set();
    const resizeListeners: PageScroll['resizeListeners'] = new Set();
    const isShown = () => index === this.tabs.index;
    const page: PageScroll = {
      listeners,
      resizeListeners,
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
        watchResize: (listener) => {
          resizeListeners.add(listener);
          return () => resizeListeners.delete(listener);
        },
      },
    };
    this.#pages.set(index, page);
    return page;
  }
}

function moveTo(page: PageScroll, offset: number): void {
  page.offset = offset;
  for (const listener of page.listeners) listener(offset, false);
}
