import { type MouseEvent, type PointerEvent, useEffect, useRef } from 'react';
import { hapticImpact } from '@/platform/haptics';
import { ignoreNextClick } from './ignore_next_click';
import { slop } from './slop';

const holdTime = 500;

interface Press {
  readonly x: number;
  readonly y: number;
  readonly timer: ReturnType<typeof setTimeout>;
  isLong: boolean;
}

/**
 * Event handlers for a long press. The device vibrates when it is long enough, and the action runs
 * at the release, since Safari allows access to the clipboard only in a user gesture.
 */
export function useLongPress(onLongPress: () => void) {
  const press = useRef<Press>(undefined);
  const end = () => {
    clearTimeout(press.current?.timer);
    press.current = undefined;
  };
  useEffect(() => () => clearTimeout(press.current?.timer), []);

  return {
    onPointerDown({ button, isPrimary, clientX: x, clientY: y }: PointerEvent) {
      end();
      if (button !== 0 || !isPrimary) return;
      const timer = setTimeout(() => {
        begun.isLong = true;
        hapticImpact('light');
      }, holdTime);
      const begun: Press = { x, y, timer, isLong: false };
      press.current = begun;
    },
    onPointerMove({ clientX, clientY }: PointerEvent) {
      const held = press.current;
      if (held && Math.hypot(clientX - held.x, clientY - held.y) > slop) end();
    },
    onPointerUp() {
      const isLong = press.current?.isLong;
      end();
      if (!isLong) return;
      ignoreNextClick();
      onLongPress();
    },
    onPointerCancel: end,
    onPointerLeave: end,
    onContextMenu(event: MouseEvent) {
      // A resting finger opens the phone's own context menu.
      if (press.current) event.preventDefault();
    },
  };
}
