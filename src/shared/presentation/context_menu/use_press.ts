import { type MouseEvent, type PointerEvent, useCallback, useEffect, useRef } from 'react';
import { hapticImpact } from '@/platform/haptics';
import { type Point, pointOf } from '../gestures/finger_speed';
import { ignoreNextClick } from '../gestures/ignore_next_click';
import { slop } from '../gestures/slop';

/**
 * In milliseconds. The tile doesn't move before this, so that a tap or a scroll leaves it alone.
 */
export const restTime = 133;
export const pressTime = 800;
/** From this time on, a release no longer cancels the press: the menu opens. */
const commitTime = pressTime / 2;

/** Connects the press with the lifted tile, which plays the movement. */
export interface LiftMovement {
  onReverse?: () => Promise<unknown>;
}

interface Steps {
  readonly onLift: (movement: LiftMovement) => void;
  readonly onPutDown: () => void;
  readonly onOpen: () => void;
}

export function usePress({ onLift, onPutDown, onOpen }: Steps) {
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  const movement = useRef<LiftMovement>(undefined);
  const isCommitted = useRef(false);
  const pressedBy = useRef<string>(undefined);
  const pressedAt = useRef<Point>([0, 0]);
  const button = useRef<HTMLButtonElement>(null);

  const stop = useCallback(() => {
    for (const timer of timers.current) clearTimeout(timer);
    timers.current = [];
  }, []);
  const release = () => {
    // Lifting a finger also fires `pointerleave`.
    if (pressedBy.current === undefined) return;
    pressedBy.current = undefined;
    if (isCommitted.current) {
      isCommitted.current = false;
      ignoreNextClick();
      return;
    }
    stop();
    const lifted = movement.current;
    movement.current = undefined;
    // A lift that has only just begun has no movement to reverse.
    if (lifted !== undefined) void (lifted.onReverse?.() ?? Promise.resolve()).then(onPutDown);
  };

  useEffect(() => {
    // Once the menu is certain to open, further movement must not scroll or pull the page below.
    const hold = (event: TouchEvent) => {
      if (!isCommitted.current) return;
      event.stopPropagation();
      if (event.cancelable) event.preventDefault();
    };
    const element = button.current;
    element?.addEventListener('touchmove', hold, { passive: false });
    return () => element?.removeEventListener('touchmove', hold);
  }, []);
  useEffect(() => stop, [stop]);

  return {
    ref: button,
    onPointerDown({ button: pressed, pointerType, nativeEvent }: PointerEvent) {
      if (pressed !== 0 || movement.current !== undefined) return;
      stop();
      isCommitted.current = false;
      pressedBy.current = pointerType;
      pressedAt.current = pointOf(nativeEvent);
      timers.current = [
        setTimeout(() => {
          movement.current = {};
          onLift(movement.current);
        }, restTime),
        setTimeout(() => {
          isCommitted.current = true;
          hapticImpact('heavy');
        }, commitTime),
        setTimeout(() => {
          movement.current = undefined;
          onOpen();
        }, pressTime),
      ];
    },
    onPointerMove(event: PointerEvent) {
      // Nor swipe it.
      if (isCommitted.current) return event.stopPropagation();
      // The browser cancels the press only if it scrolls by itself.
      const [x, y] = pressedAt.current;
      if (Math.hypot(event.clientX - x, event.clientY - y) > slop) release();
    },
    onPointerUp: release,
    onPointerCancel: release,
    onPointerLeave: release,
    onContextMenu(event: MouseEvent) {
      event.preventDefault();
      // A resting finger also opens the phone's own context menu.
      if (pressedBy.current === undefined || pressedBy.current === 'mouse') onOpen();
    },
  };
}
