import { type RefObject, useLayoutEffect, useState } from 'react';
import { useScrollView } from './scroll_area';

/** How far below the top of its scroll area a list begins: the height of what stands above it. */
export function useListTop(list: RefObject<HTMLElement | null>): number {
  const { element: area } = useScrollView();
  const [top, setTop] = useState(0);
  useLayoutEffect(() => {
    const measure = () => setTop(topWithin(list.current, area));
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(area.firstElementChild!);
    return () => observer.disconnect();
  }, [list, area]);
  return top;
}

/** Unlike the place on the screen, it knows nothing of scrolling and of transforms. */
export function topWithin(element: HTMLElement | null, area: HTMLElement): number {
  let top = 0;
  for (let inner = element; inner !== null && inner !== area; ) {
    top += inner.offsetTop;
    inner = inner.offsetParent as HTMLElement | null;
  }
  return top;
}
