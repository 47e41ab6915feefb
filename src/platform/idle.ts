/** Stands in where the browser can't tell, as Safari can't. In milliseconds. */
const pause = 200;

/** Settles when the browser has nothing else to do. */
export function whenIdle(): Promise<void> {
  return new Promise((resolve) => {
    if (typeof requestIdleCallback === 'function') requestIdleCallback(() => resolve());
    else setTimeout(resolve, pause);
  });
}
