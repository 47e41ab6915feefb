// biome-ignore lint/style/noRestrictedImports: this is the hook that everybody else uses
import { type GestureHandlers, type UserGestureConfig, useGesture } from '@use-gesture/react';
import { type RefObject, useEffect, useRef } from 'react';
import { isEnlarged } from '@/shared/themes/scale';
import { preventFling } from './prevent_fling';
import { slop } from './slop';

type Handlers = GestureHandlers & Required<Pick<GestureHandlers, 'onDrag'>>;

/**
 * `useGesture` for drags on the element of `place`, which also takes the returned props. A finger
 * that drifts still taps, and the tap after a quick drag counts. On an enlarged page, fingers drag
 * only what has `touch-action: none`.
 */
export function useGestures(
  place: RefObject<HTMLElement | null>,
  { onDrag, ...others }: Handlers,
  { enabled = true, drag: dragOptions, ...options }: UserGestureConfig = {},
): ReturnType<typeof useGesture> {
  const isDragging = useRef(false);
  const movesPage = useRef(false);
  const canPinch = others.onPinch !== undefined;
  useEffect(() => {
    if (!enabled) return;
    const element = place.current!;
    const listening = new AbortController();
    const { signal } = listening;
    const isOurs = ({ touches }: TouchEvent) =>
      isDragging.current || (canPinch && touches.length > 1);
    preventFling(element, isOurs, signal);
    // If the touched element is removed, `onDrag` may never hear of the end.
    const begin = ({ touches }: TouchEvent) => {
      if (touches.length === 1) isDragging.current = false;
      movesPage.current = isEnlarged() && getComputedStyle(element).touchAction !== 'none';
    };
    element.addEventListener('touchstart', begin, { signal, passive: true });
    return () => listening.abort();
  }, [place, enabled, canPinch]);

  return useGesture(
    {
      ...others,
      onDrag(drag) {
        // The library still reports a cancelled drag, as one that ends.
        if (movesPage.current || drag.canceled) return;
        isDragging.current = drag.active;
        const cancel = () => {
          isDragging.current = false;
          drag.cancel();
        };
        return onDrag({ ...drag, cancel });
      },
    },
    { ...options, enabled, drag: { filterTaps: true, tapsThreshold: slop, ...dragOptions } },
  );
}
