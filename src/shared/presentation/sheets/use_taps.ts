import { useRef } from 'react';

const doubleTapWindow = 300;

/**
 * Distinguishes double taps from single ones. A single tap is delayed only if there is
 * `onDoubleTap`.
 */
export function useTaps(onTap: () => void, onDoubleTap?: () => void): () => void {
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  if (onDoubleTap === undefined) return onTap;
  return () => {
    if (waiting.current === undefined) {
      waiting.current = setTimeout(() => {
        waiting.current = undefined;
        onTap();
      }, doubleTapWindow);
      return;
    }
    clearTimeout(waiting.current);
    waiting.current = undefined;
    onDoubleTap();
  };
}
