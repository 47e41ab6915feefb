import { draggedByMouse } from './dragged_by_mouse';
import { scrollerAt } from './scrolls';

/**
 * A `ref` callback for a strip that scrolls sideways. Without a scroll bar, a mouse could not do
 * that: here it can drag the strip, or turn its wheel if that scrolls nothing else.
 */
export function scrolledByMouse(strip: HTMLElement | null): (() => void) | undefined {
  if (strip === null) return undefined;
  const turn = (event: WheelEvent) => {
    if (event.deltaX !== 0 || scrollerAt(strip.parentElement) !== undefined) return;
    const before = strip.scrollLeft;
    strip.scrollLeft += event.deltaY;
    // At its end, the page goes on.
    if (strip.scrollLeft !== before) event.stopPropagation();
  };
  const stopDragging = draggedByMouse(strip);
  strip.addEventListener('wheel', turn, { passive: true });
  return () => {
    stopDragging();
    strip.removeEventListener('wheel', turn);
  };
}
