import { type RefObject, useLayoutEffect, useState } from 'react';
import { useScrollView } from './scroll_area';

/** How far into its scroll area a list begins: the height of what stands before it. */
export function useListTop(list: RefObject<HTMLElement | null>): number {
  const { element: area, isReversed } = useScrollView();
  const [top, setTop] = useState(0);
  useLayoutEffect(() => {
    const content = area.firstElementChild as HTMLElement;
    const measure = () => {
      const above = topWithin(list.current, content);
      const below = content.offsetHeight - above - (list.current?.offsetHeight ?? 0);
      setTop(isReversed ? below : above);
    };
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(content);
    return () => observer.disconnect();
  }, [list, area, isReversed]);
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
