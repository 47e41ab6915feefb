/*
 * Measures how far a list starts from the beginning of its scroll area, by adding up layout
 * offsets. The hook measures before the first paint, and again whenever the area's content changes
 * size.
 */
import { type RefObject, useLayoutEffect, useState } from 'react';
import { type ScrollView, useScrollView } from './scroll_area';

/** The offset of a list in its scroll area: the height of the content above it. */
export function useListTop(list: RefObject<HTMLElement | null>): number {
  const view = useScrollView();
  const [top, setTop] = useState(0);
  useLayoutEffect(() => {
    const measure = () => setTop(list.current === null ? 0 : listTop(list.current, view));
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(view.element.firstElementChild!);
    return () => observer.disconnect();
  }, [list, view]);
  return top;
}

export function listTop(list: HTMLElement, { element, isReversed }: ScrollView): number {
  const content = element.firstElementChild as HTMLElement;
  const above = topWithin(list, content);
  // Reversed areas count from the bottom: with content 1000 high, 200 above the list and a list of
  // 300, this gives 500.
  return isReversed ? content.offsetHeight - above - list.offsetHeight : above;
}

/** Unlike `getBoundingClientRect`, it ignores scrolling and transforms. */
export function topWithin(element: HTMLElement | null, area: HTMLElement): number {
  let top = 0;
  // The walk ends at `area` only if that is an offset parent; otherwise it adds up to the root.
  for (let inner = element; inner !== null && inner !== area; ) {
    top += inner.offsetTop;
    inner = inner.offsetParent as HTMLElement | null;
  }
  return top;
}
