import type { RefObject } from 'react';
import { useDragSpeed } from '../gestures/finger_speed';
import { glide } from '../gestures/glide';
import { useGestures } from '../gestures/use_gestures';

/** Dragged sideways or upwards, the preview follows only a little. */
const damping = 20 / 400;
const smallestScale = 0.8;
/** Below this scale of the preview, the actions disappear. */
const actionsLeaveAt = 0.9;
/** In pixels per millisecond. */
const flingSpeed = 0.05;
/** In pixels. Flung downwards, the preview moves this much further before the menu closes. */
const throwDistance = 100;
const thrown = { duration: 64, easing: 'linear' };

/** Drags an open menu, preview and actions together. A fling or a long drag down closes it. */
export function usePreviewDrag(
  place: RefObject<HTMLElement | null>,
  preview: RefObject<HTMLElement | null>,
  actions: RefObject<HTMLElement | null>,
  close: () => void,
) {
  const speedOf = useDragSpeed();
  return useGestures(
    place,
    {
      onDrag(drag) {
        const {
          movement: [x, y],
          first,
          last,
          tap,
        } = drag;
        const [, speed] = speedOf(drag);
        if (tap) return;
        const element = preview.current!;
        const parts = [element, actions.current!];
        // A finger may catch them while they spring back.
        if (first) for (const part of parts) for (const way of part.getAnimations()) way.finish();
        const aside = Math.min(Math.max(x * damping, -20), 20);
        const down = y > 0 ? y : y * damping;
        const scale = Math.max(smallestScale, 1 - Math.abs(down) / window.innerHeight);
        const moved = `translate(${aside}px, ${down}px)`;
        element.style.transform = `${moved} scale(${scale})`;
        actions.current!.style.transform = moved;
        actions.current!.toggleAttribute('data-hidden', scale <= actionsLeaveAt);
        if (!last) return;
        const isThrown = Math.abs(speed) >= flingSpeed;
        if (isThrown && speed > 0) {
          actions.current!.toggleAttribute('data-hidden', true);
          glide(element, `translateY(${down + throwDistance}px) scale(${scale})`, thrown);
          setTimeout(close, thrown.duration);
          return;
        }
        if (!isThrown && scale === smallestScale) return close();
        for (const part of parts) glide(part, '', isThrown ? thrown : springBack(part));
        actions.current!.toggleAttribute('data-hidden', false);
      },
    },
    // The arrow keys move between the actions.
    { drag: { pointer: { keys: false } } },
  );
}

function springBack(element: HTMLElement): KeyframeEffectOptions {
  return { duration: 600, easing: getComputedStyle(element).getPropertyValue('--elastic-out') };
}
