/** Suppresses the click that follows a drag or a long press, and would hit whatever is there. */
export function ignoreNextClick(): void {
  const ignore = (event: MouseEvent) => {
    event.stopPropagation();
    event.preventDefault();
  };
  const waiting = new AbortController();
  const once = { capture: true, once: true, signal: waiting.signal };
  window.addEventListener('click', ignore, once);
  // It may come late on a busy page, or never: the next press ends the wait for it.
  for (const press of ['pointerdown', 'keydown']) {
    window.addEventListener(press, () => waiting.abort(), once);
  }
}
