import { scrollerAt } from './scrolls';

/** The wheel also scrolls a list where the mouse is over a bar of its page, which scrolls nothing. */
export function scrolledFromBars(area: HTMLElement): () => void {
  const turn = ({ target, deltaY, ctrlKey, defaultPrevented }: WheelEvent) => {
    if (defaultPrevented || ctrlKey || area.closest('[inert]') !== null) return;
    if (scrollerAt(target as Element) === undefined) area.scrollTop += deltaY;
  };
  window.addEventListener('wheel', turn, { passive: true });
  return () => window.removeEventListener('wheel', turn);
}
