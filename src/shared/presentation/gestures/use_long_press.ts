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
 * Handlers for an element that can be pressed and held. A tick says when it is long enough; the
 * action runs at the release, since Safari opens the clipboard only to a gesture.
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
      // A finger that rests opens a phone's own menu.
      if (press.current) event.preventDefault();
    },
  };
}
