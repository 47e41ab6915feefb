import { Children, type ReactNode, type RefObject, useRef, useState } from 'react';
import { wantsLessMotion } from '@/platform/motion';
import styles from './app_page_view.module.css';

export interface PageController {
  readonly view: RefObject<HTMLDivElement | null>;
  readonly page: number;
  readonly showPage: (page: number) => void;
  readonly onScroll: () => void;
}

/** Knows which page of an `AppPageView` is visible, and can scroll to another one. */
export function usePageController(initialPage = 0): PageController {
  const view = useRef<HTMLDivElement>(null);
  const [page, setPage] = useState(initialPage);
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

/** Pages side by side, which a swipe turns. */
export function AppPageView({ controller, children }: Props) {
  const first = useRef(controller.page);
  const start = (view: HTMLDivElement | null) => {
    controller.view.current = view;
    if (view !== null && first.current > 0) view.scrollLeft = first.current * view.clientWidth;
    first.current = 0;
  };
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: with the focus, the arrow keys turn the pages
    <div ref={start} className={styles.view} tabIndex={0} onScroll={controller.onScroll}>
      {Children.map(children, (page, index) => (
        <div className={styles.page} inert={index !== controller.page}>
          {page}
        </div>
      ))}
    </div>
  );
}
