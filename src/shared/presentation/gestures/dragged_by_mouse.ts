import { ignoreNextClick } from './ignore_next_click';
import { slop } from './slop';

/** In milliseconds: a strip that has stood still for this long rests. */
const restAfter = 150;

/**
 * Lets a mouse drag a strip that scrolls sideways. `onRelease` is called with the distance that it
 * has scrolled, and may scroll on: the strip doesn't snap until it rests.
 */
export function draggedByMouse(
  strip: HTMLElement,
  onRelease?: (distance: number) => void,
): () => void {
  let isDragged = false;
  // If it snapped earlier, older browsers would end its movement.
  const snapAtRest = () => {
    const { scrollLeft } = strip;
    setTimeout(() => {
      if (isDragged) return;
      if (strip.scrollLeft === scrollLeft) strip.style.scrollSnapType = '';
      else snapAtRest();
    }, restAfter);
  };
  const press = (start: PointerEvent) => {
    if (start.pointerType !== 'mouse' || start.button !== 0) return;
    const pressing = new AbortController();
    const left = strip.scrollLeft;
    const move = ({ clientX }: PointerEvent) => {
      const distance = clientX - start.clientX;
      isDragged ||= Math.abs(distance) >= slop;
      if (!isDragged) return;
      strip.style.scrollSnapType = 'none';
      strip.scrollLeft = left - distance;
    };
    const release = () => {
      pressing.abort();
      if (!isDragged) return;
      isDragged = false;
      ignoreNextClick();
      onRelease?.(strip.scrollLeft - left);
      snapAtRest();
    };
    // While a tile is sorted, its moves don't get here, but its release must: hence `capture`.
    window.addEventListener('pointermove', move, { signal: pressing.signal });
    for (const end of ['pointerup', 'pointercancel']) {
      window.addEventListener(end, release, { signal: pressing.signal, capture: true });
    }
  };
  strip.addEventListener('pointerdown', press);
  return () => strip.removeEventListener('pointerdown', press);
}
