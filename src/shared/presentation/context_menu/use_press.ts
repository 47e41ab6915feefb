import { type MouseEvent, type PointerEvent, useCallback, useEffect, useRef } from 'react';
import { hapticImpact } from '@/platform/haptics';
import { type Point, pointOf } from '../gestures/finger_speed';
import { ignoreNextClick } from '../gestures/ignore_next_click';
import { slop } from '../gestures/slop';

/** The tile rests at first, so that neither a tap nor a scroll moves it. */
export const restTime = 133;
export const pressTime = 800;
/** Let go from here on, the press opens the menu all the same. */
const commitTime = pressTime / 2;

/** Says where the lift is going; the lifted tile follows it. */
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
    // A finger that is lifted also leaves the tile.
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
    // A lift that just began has nothing to show of its way back.
    if (lifted !== undefined) void (lifted.onReverse?.() ?? Promise.resolve()).then(onPutDown);
  };

  useEffect(() => {
    // A finger that goes on moving once the menu is certain must not scroll or pull what lies under it.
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
      // The browser cancels a press only where it scrolls by itself.
      const [x, y] = pressedAt.current;
      if (Math.hypot(event.clientX - x, event.clientY - y) > slop) release();
    },
    onPointerUp: release,
    onPointerCancel: release,
    onPointerLeave: release,
    onContextMenu(event: MouseEvent) {
      event.preventDefault();
      // A finger that rests on the tile opens a phone's own menu, too.
      if (pressedBy.current === undefined || pressedBy.current === 'mouse') onOpen();
    },
  };
}
