/**
 * Creates a controller that is also aborted with `outer`. Safari on iOS 16 has no
 * `AbortSignal.any`.
 */
export function abortWithin(outer: AbortSignal): AbortController {
  const inner = new AbortController();
  outer.addEventListener('abort', () => inner.abort(), { signal: inner.signal });
  return inner;
}
