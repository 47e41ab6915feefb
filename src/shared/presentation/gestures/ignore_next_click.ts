/** The click that ends a drag or a long press is not meant for what lies under the pointer. */
export function ignoreNextClick(): void {
  const ignore = (event: MouseEvent) => {
    event.stopPropagation();
    event.preventDefault();
  };
  const waiting = new AbortController();
  const once = { capture: true, once: true, signal: waiting.signal };
  window.addEventListener('click', ignore, once);
  // It may be late on a busy page, or never come; what is pressed next is meant.
  for (const press of ['pointerdown', 'keydown']) {
    window.addEventListener(press, () => waiting.abort(), once);
  }
}
