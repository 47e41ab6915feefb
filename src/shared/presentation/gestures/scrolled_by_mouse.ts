import { ignoreNextClick } from './ignore_next_click';
import { scrollerAt } from './scrolls';
import { slop } from './slop';

/**
 * A `ref` callback for a strip that scrolls sideways. Without a scroll bar, a mouse could not do
 * that: here it can drag the strip, or turn its wheel if that scrolls nothing else.
 */
export function scrolledByMouse(strip: HTMLElement | null): (() => void) | undefined {
  if (strip === null) return undefined;
  const listening = new AbortController();
  const { signal } = listening;

  const press = (start: PointerEvent) => {
    if (start.pointerType !== 'mouse' || start.button !== 0) return;
    const pressing = new AbortController();
    const left = strip.scrollLeft;
    let isDragged = false;
    const move = ({ clientX }: PointerEvent) => {
      const distance = clientX - start.clientX;
      isDragged ||= Math.abs(distance) >= slop;
      if (isDragged) strip.scrollLeft = left - distance;
    };
    const release = () => {
      pressing.abort();
      if (isDragged) ignoreNextClick();
    };
    // While a tile is sorted, its moves don't get here, but its release must: hence `capture`.
    window.addEventListener('pointermove', move, { signal: pressing.signal });
    for (const end of ['pointerup', 'pointercancel']) {
      window.addEventListener(end, release, { signal: pressing.signal, capture: true });
    }
  };
  const turn = (event: WheelEvent) => {
    if (event.deltaX !== 0 || scrollerAt(strip.parentElement) !== undefined) return;
    const before = strip.scrollLeft;
    strip.scrollLeft += event.deltaY;
    // At its end, the page goes on.
    if (strip.scrollLeft !== before) event.stopPropagation();
  };
  strip.addEventListener('pointerdown', press, { signal });
  strip.addEventListener('wheel', turn, { signal, passive: true });
  return () => listening.abort();
}
