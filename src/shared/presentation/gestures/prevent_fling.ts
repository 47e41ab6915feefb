/**
 * Prevents the browser's own handling of the touches on `place` that `isOurs` names. Chromium takes
 * a quick drag for a fling, even where nothing scrolls, and then swallows the next tap on the page.
 */
export function preventFling(
  place: HTMLElement,
  isOurs: (touch: TouchEvent) => boolean,
  signal: AbortSignal,
): void {
  const prevent = (touch: TouchEvent) => {
    if (touch.cancelable && isOurs(touch)) touch.preventDefault();
  };
  // The browser only waits for an answer if this is there before the finger.
  place.addEventListener('touchmove', prevent, { signal, passive: false });
  // If the touched element is removed, further touch events are dispatched only there.
  place.addEventListener(
    'touchstart',
    ({ target }) =>
      target!.addEventListener('touchmove', prevent as EventListener, { passive: false }),
    { signal, passive: true },
  );
}
