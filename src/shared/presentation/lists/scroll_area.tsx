import {
  createContext,
  type ReactNode,
  type Ref,
  type RefObject,
  useContext,
  useImperativeHandle,
  useRef,
} from 'react';
import styles from './scroll_area.module.css';

/** What a long list needs to know of the part of the page that it scrolls in. */
export interface ScrollView {
  readonly element: RefObject<HTMLDivElement | null>;
  /** Calls back with each new offset of the list's own page; gives what ends it. */
  watchOffset(listener: (offset: number, isScrolling: boolean) => void): () => void;
  offset(): number;
}

export const CurrentScrollView = createContext<ScrollView | undefined>(undefined);

interface Props {
  readonly children: ReactNode;
  readonly className?: string;
  readonly ref?: Ref<HTMLDivElement>;
}

/** The part of a page that scrolls. The long lists inside draw only what is near its view. */
export function ScrollArea({ children, className, ref }: Props) {
  const element = useRef<HTMLDivElement>(null);
  const view = useRef<ScrollView>(null);
  view.current ??= viewOf(element);
  useImperativeHandle(ref, () => element.current!);
  return (
    <CurrentScrollView value={view.current}>
      <div ref={element} className={`${styles.area} ${className ?? ''}`}>
        <div className={styles.content}>{children}</div>
      </div>
    </CurrentScrollView>
  );
}

export function useScrollView(): ScrollView {
  const view = useContext(CurrentScrollView);
  if (view === undefined) throw new Error('A long list stands in a ScrollArea');
  return view;
}

const restAfter = 150;

function viewOf(element: RefObject<HTMLDivElement | null>): ScrollView {
  const offset = () => element.current?.scrollTop ?? 0;
  return {
    element,
    offset,
    watchOffset(listener) {
      const area = element.current!;
      let resting: ReturnType<typeof setTimeout>;
      const onScroll = () => {
        clearTimeout(resting);
        resting = setTimeout(() => listener(offset(), false), restAfter);
        listener(offset(), true);
      };
      area.addEventListener('scroll', onScroll, { passive: true });
      return () => {
        clearTimeout(resting);
        area.removeEventListener('scroll', onScroll);
      };
    },
  };
}
