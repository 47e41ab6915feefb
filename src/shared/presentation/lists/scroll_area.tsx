import {
  createContext,
  type ReactNode,
  type Ref,
  useContext,
  useImperativeHandle,
  useMemo,
  useState,
} from 'react';
import styles from './scroll_area.module.css';

/** What a long list needs to know of the part of the page that it scrolls in. */
export interface ScrollView {
  readonly element: HTMLElement;
  /** Calls back with each new offset of the list's own page; gives what ends it. */
  watchOffset(listener: (offset: number, isScrolling: boolean) => void): () => void;
  offset(): number;
  scrollTo(offset: number, behavior?: ScrollBehavior): void;
}

export const CurrentScrollView = createContext<ScrollView | undefined>(undefined);

interface Props {
  readonly children: ReactNode;
  readonly className?: string;
  readonly ref?: Ref<HTMLDivElement>;
}

/** The part of a page that scrolls. The long lists inside draw only what is near its view. */
export function ScrollArea({ children, className, ref }: Props) {
  const [element, setElement] = useState<HTMLDivElement | null>(null);
  const view = useMemo(() => (element === null ? undefined : viewOf(element)), [element]);
  useImperativeHandle(ref, () => element!, [element]);
  return (
    <div ref={setElement} className={`${styles.area} ${className ?? ''}`}>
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

function viewOf(element: HTMLElement): ScrollView {
  const offset = () => element.scrollTop;
  return {
    element,
    offset,
    scrollTo: (top, behavior) => element.scrollTo({ top, behavior }),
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
