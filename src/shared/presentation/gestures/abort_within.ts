/** Is aborted with `outer` at the latest. Safari on iOS 16 has no `AbortSignal.any` for it. */
export function abortWithin(outer: AbortSignal): AbortController {
  const inner = new AbortController();
  outer.addEventListener('abort', () => inner.abort(), { signal: inner.signal });
  return inner;
}
