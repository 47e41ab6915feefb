/** In milliseconds. Used in browsers without `requestIdleCallback`, such as Safari. */
const pause = 200;

/** Resolves when the browser is idle. */
export function whenIdle(): Promise<void> {
  return new Promise((resolve) => {
    if (typeof requestIdleCallback === 'function') requestIdleCallback(() => resolve());
    else setTimeout(resolve, pause);
  });
}
