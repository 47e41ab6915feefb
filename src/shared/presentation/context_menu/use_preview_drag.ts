import { useDrag } from '@use-gesture/react';
import type { RefObject } from 'react';
import { useDragSpeed } from '../gestures/finger_speed';
import { glide } from '../gestures/glide';
import { tapsMayDrift } from '../gestures/slop';

/** Sideways and upwards the preview gives way only a little. */
const damping = 20 / 400;
const smallestScale = 0.8;
/** Below this size of the preview the actions make room. */
const actionsLeaveAt = 0.9;
/** In pixels per millisecond. */
const flingSpeed = 0.05;
const springBack = { duration: 300, easing: 'cubic-bezier(0.2, 1.4, 0.4, 1)' };

/** Lets an open menu be dragged, preview and actions alike, and thrown or pulled down to close it. */
export function usePreviewDrag(
  preview: RefObject<HTMLElement | null>,
  actions: RefObject<HTMLElement | null>,
  close: () => void,
) {
  const speedOf = useDragSpeed();
  return useDrag(
    (drag) => {
      const {
        movement: [x, y],
        last,
        tap,
      } = drag;
      const [, speed] = speedOf(drag);
      if (tap) return;
      const element = preview.current!;
      const aside = Math.min(Math.max(x * damping, -20), 20);
      const down = y > 0 ? y : y * damping;
      const scale = Math.max(smallestScale, 1 - Math.abs(down) / window.innerHeight);
      const moved = `translate(${aside}px, ${down}px)`;
      element.style.transform = `${moved} scale(${scale})`;
      actions.current!.style.transform = moved;
      actions.current!.toggleAttribute('data-hidden', scale <= actionsLeaveAt);
      if (!last) return;
      const isThrown = Math.abs(speed) >= flingSpeed;
      if (isThrown ? speed > 0 : scale === smallestScale) return close();
      glide(element, '', springBack);
      glide(actions.current!, '', springBack);
      actions.current!.toggleAttribute('data-hidden', false);
    },
    // The arrow keys walk through the actions.
    { ...tapsMayDrift, pointer: { keys: false } },
  );
}
