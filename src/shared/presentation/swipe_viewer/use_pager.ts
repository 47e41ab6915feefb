import { type RefObject, useState } from 'react';
import { flushSync } from 'react-dom';
import { glide } from '../gestures/glide';
import type { SidewaysDrag } from '../gestures/watch_drag_sideways';
import { pageAfter } from './page_turn';

interface Pages {
  /** Contains the pages: the current one at its left edge, the others beside it. */
  readonly track: RefObject<HTMLElement | null>;
  readonly count: number;
  readonly initialIndex: number;
  readonly onPageChanged: ((index: number) => void) | undefined;
}

interface Pager {
  readonly index: number;
  /** Turns by a number of pages, if they exist. */
  readonly turn: (pages: number) => void;
  /** Lets a finger take over, even during an animation. */
  readonly grab: () => SidewaysDrag;
}

/** Before the first page and after the last, the track moves by only this share of the drag. */
const resistance = 0.25;
const gliding = { duration: 300, easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)' };

export function usePager({ track, count, initialIndex, onPageChanged }: Pages): Pager {
  const [index, setIndex] = useState(initialIndex);
  const exists = (page: number) => page >= 0 && page < count;

  const shiftTo = (shift: number) => {
    track.current!.style.transform = `translateX(${shift}px)`;
  };
  const stop = (): number => {
    const shift = new DOMMatrix(getComputedStyle(track.current!).transform).e;
    for (const animation of track.current!.getAnimations()) animation.cancel();
    return shift;
  };
  const settle = (next: number, shift: number) => {
    const element = track.current!;
    if (next !== index) {
      const hadFocus = element.contains(document.activeElement);
      // The pages change places and the track compensates for it, both in the same frame.
      flushSync(() => setIndex(next));
      if (hadFocus) element.focus({ preventScroll: true });
      onPageChanged?.(next);
    }
    shiftTo(shift + (next - index) * element.clientWidth);
    glide(element, '', gliding);
  };

  return {
    index,
    turn(pages) {
      if (exists(index + pages)) settle(index + pages, stop());
    },
    grab() {
      const width = track.current!.clientWidth;
      const caughtAt = stop();
      let shift = caughtAt;
      return {
        move(distance) {
          const hasNeighbour = exists(index - Math.sign(distance));
          shift = caughtAt + distance * (hasNeighbour ? 1 : resistance);
          shiftTo(shift);
        },
        end(distance, speed) {
          settle(pageAfter(index, count, { shift: distance / width, speed }), shift);
        },
      };
    },
  };
}
