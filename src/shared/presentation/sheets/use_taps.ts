import { useRef } from 'react';

const doubleTapWindow = 300;

/** Tells a double tap from a single one, which has to wait only where a second tap means something. */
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
