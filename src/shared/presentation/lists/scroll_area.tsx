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

/** What a long list needs to know of the part of the page that it scrolls in. */
export interface ScrollView {
  readonly element: HTMLElement;
  /** The list begins at the bottom and grows upwards; offsets count from there. */
  readonly isReversed: boolean;
  /** Calls back with each new offset of the list's own page; gives what ends it. */
  watchOffset(listener: (offset: number, isScrolling: boolean) => void): () => void;
  offset(): number;
  scrollTo(offset: number, behavior?: ScrollBehavior): void;
}

export const CurrentScrollView = createContext<ScrollView | undefined>(undefined);

interface Props {
  readonly children: ReactNode;
  /** Starts at the bottom, as a chat does: what comes first stands lowest. */
  readonly isReversed?: boolean;
  readonly className?: string;
  readonly ref?: Ref<HTMLElement> | undefined;
}

/** The part of a page that scrolls. The long lists inside draw only what is near its view. */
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
        {/* The lists need the element, so they follow it, still before the first paint. */}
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

/** Has a virtualiser follow the view in place of the element, which the pages of tabs share. */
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
  // From the bottom upwards, the browser counts below zero.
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
        resting = setTimeout(() => listener(offset(), false), restAfter);
        listener(offset(), true);
      };
      element.addEventListener('scroll', onScroll, { passive: true });
      return () => {
        clearTimeout(resting);
        element.removeEventListener('scroll', onScroll);
      };
    },
  };
}
