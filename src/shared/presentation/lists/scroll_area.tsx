import {
  createContext,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useMemo,
  useState,
} from 'react';
import { scrolledFromBars } from '../gestures/scrolled_from_bars';
import styles from './scroll_area.module.css';

/** What a long list needs to know about the scroll area around it. */
export interface ScrollView {
  readonly element: HTMLElement;
  /**
   * Whether the list starts at the bottom and grows upwards. Offsets are then relative to the
   * bottom.
   */
  readonly isReversed: boolean;
  /** Subscribes to the scroll offset. Returns the function that unsubscribes. */
  watchOffset(listener: (offset: number, isScrolling: boolean) => void): () => void;
  /**
   * Subscribes to the window's size, for lists that keep their place when it changes. Returns the
   * function that unsubscribes.
   */
  watchResize(listener: () => void): () => void;
  offset(): number;
  scrollTo(offset: number, behavior?: ScrollBehavior): void;
}

export const CurrentScrollView = createContext<ScrollView | undefined>(undefined);

interface Props {
  readonly children: ReactNode;
  /** Starts at the bottom, like a chat: the first item is the lowest. */
  readonly isReversed?: boolean;
  readonly className?: string;
  readonly ref?: Ref<HTMLElement> | undefined;
}

/** The scrolling part of a page. Long lists inside render only what is near the view. */
export function ScrollArea({ children, isReversed = false, className, ref }: Props) {
  const [element, setElement] = useState<HTMLDivElement | null>(null);
  const view = useMemo(
    () => (element === null ? undefined : viewOf(element, isReversed)),
    [element, isReversed],
  );
  useImperativeHandle(ref, () => element!, [element]);
  useEffect(() => (element === null ? undefined : scrolledFromBars(element)), [element]);
  return (
    <div
      ref={setElement}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys scroll what has the focus
      tabIndex={0}
      className={`${isReversed ? styles.reversed : styles.area} ${className ?? ''}`}
    >
      <div className={styles.content}>
        {/* The lists need the element: they render after it, but before the first paint. */}
        {view && <CurrentScrollView value={view}>{children}</CurrentScrollView>}
      </div>
    </div>
  );
}

export function useScrollView(): ScrollView {
  const view = useContext(CurrentScrollView);
  if (view === undefined) throw new Error('A long list stands in a ScrollArea');
  return view;
}

/**
 * Options for a virtualiser that follow this view, not the element, which several tabs may share.
 */
export function scrollOptions(view: ScrollView) {
  type Listener = Parameters<ScrollView['watchOffset']>[0];
  type Scroll = { readonly adjustments?: number; readonly behavior?: ScrollBehavior };
  return {
    getScrollElement: () => view.element,
    initialOffset: view.offset,
    observeElementOffset: (_: unknown, listener: Listener) => view.watchOffset(listener),
    scrollToFn: (offset: number, { adjustments = 0, behavior }: Scroll) =>
      view.scrollTo(offset + adjustments, behavior),
  };
}

const restAfter = 150;

function viewOf(element: HTMLElement, isReversed: boolean): ScrollView {
  // In a reversed area, the browser's `scrollTop` is negative.
  const direction = isReversed ? -1 : 1;
  const offset = () => element.scrollTop * direction;
  return {
    element,
    isReversed,
    offset,
    scrollTo: (top, behavior) => element.scrollTo({ top: top * direction, behavior }),
    watchOffset(listener) {
      let resting: ReturnType<typeof setTimeout>;
      const onScroll = () => {
        clearTimeout(resting);
        const now = offset();
        // Read again, it might already be that of a turned window, before its lists know of the turn.
        resting = setTimeout(() => listener(now, false), restAfter);
        listener(now, true);
      };
      element.addEventListener('scroll', onScroll, { passive: true });
      return () => {
        clearTimeout(resting);
        element.removeEventListener('scroll', onScroll);
      };
    },
    watchResize(listener) {
      window.addEventListener('resize', listener);
      return () => window.removeEventListener('resize', listener);
    },
  };
}
