import {
  Children,
  type ReactNode,
  type RefObject,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { wantsLessMotion } from '@/platform/motion';
import { draggedByMouse } from '../gestures/dragged_by_mouse';
import styles from './app_page_view.module.css';

export interface PageController {
  readonly view: RefObject<HTMLDivElement | null>;
  readonly page: number;
  readonly showPage: (page: number) => void;
  readonly onScroll: () => void;
}

/** Knows which page of an `AppPageView` is visible, and can scroll to another one. */
export function usePageController(): PageController {
  const view = useRef<HTMLDivElement>(null);
  const [page, setPage] = useState(0);
  return {
    view,
    page,
    showPage: (wanted) => {
      const left = wanted * (view.current?.clientWidth ?? 0);
      view.current?.scrollTo({ left, behavior: wantsLessMotion() ? 'instant' : 'smooth' });
    },
    onScroll: () => {
      const { scrollLeft = 0, clientWidth = 0 } = view.current ?? {};
      if (clientWidth > 0) setPage(Math.round(scrollLeft / clientWidth));
    },
  };
}

interface Props {
  readonly controller: PageController;
  readonly children: ReactNode;
}

/** Dragged further than this share of its width, a page turns. */
const turningShare = 0.1;

/** Pages side by side, which a swipe or a mouse's drag turns. */
export function AppPageView({ controller, children }: Props) {
  const { view, page: current, showPage, onScroll } = controller;
  const turn = useEffectEvent((distance: number) => {
    const { scrollLeft, clientWidth } = view.current!;
    showPage(Math.round(scrollLeft / clientWidth + Math.sign(distance) * (0.5 - turningShare)));
  });
  useEffect(() => draggedByMouse(view.current!, (distance) => turn(distance)), [view]);
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: with the focus, the arrow keys turn the pages
    <div ref={view} className={styles.view} tabIndex={0} onScroll={onScroll}>
      {Children.map(children, (page, index) => (
        <div className={styles.page} inert={index !== current}>
          {page}
        </div>
      ))}
    </div>
  );
}
