import { type RefObject, useRef, useState } from 'react';
import { hapticImpact } from '@/platform/haptics';
import { useDragSpeed } from '../gestures/finger_speed';
import { glide } from '../gestures/glide';
import { useGestures } from '../gestures/use_gestures';

const smallestZoom = 0.1;
const largestZoom = 1.75;
/** A zoom this close to 1 counts as 1, the only one at which the picture can be swiped away. */
const nearOne = 0.05;
/** Released beyond this share of the screen's height, or thrown, the picture closes. */
const swipeShare = 0.2;
const throwSpeed = 0.7;
const holdTime = 500;
const doubleTapWindow = 300;

interface Place {
  readonly zoom: number;
  readonly x: number;
  readonly y: number;
}

const initialPlace: Place = { zoom: 1, x: 0, y: 0 };

interface Parts {
  readonly viewer: RefObject<HTMLElement | null>;
  readonly stage: RefObject<HTMLElement | null>;
  readonly picture: RefObject<HTMLElement | null>;
  /** Fades as the picture is swiped away. */
  readonly backdrop: RefObject<HTMLElement | null>;
}

interface Actions {
  readonly onClose: () => void;
  /** Called at the release of a long press: a browser opens its share sheet only then. */
  readonly onHeld: () => void;
}

/** Zooms and moves a picture with fingers, mouse or keys. It always starts at zoom 1. */
export function useZoom({ viewer, stage, picture, backdrop }: Parts, { onClose, onHeld }: Actions) {
  const place = useRef(initialPlace);
  const holding = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isHeld = useRef(false);
  const isByFinger = useRef(false);
  const tappedAt = useRef(Number.NEGATIVE_INFINITY);
  const [openedAt] = useState(() => performance.now());
  const speedOf = useDragSpeed();

  const show = (next: Place, { glides = false, away = 0 } = {}) => {
    const transform = `translate(${next.x}px, ${next.y}px) scale(${next.zoom})`;
    if (glides) glide(picture.current!, transform);
    else picture.current!.style.transform = transform;
    backdrop.current!.style.opacity = String(1 - away);
    place.current = next;
  };
  /** Centres the picture. One that is larger than the screen covers it. */
  const settled = ({ zoom, x, y }: Place): Place => {
    const kept = withinLimits(zoom);
    const overX = Math.max(0, picture.current!.offsetWidth * kept - stage.current!.clientWidth) / 2;
    const overY =
      Math.max(0, picture.current!.offsetHeight * kept - stage.current!.clientHeight) / 2;
    return {
      zoom: kept,
      x: Math.min(Math.max(x, -overX), overX),
      y: Math.min(Math.max(y, -overY), overY),
    };
  };
  const reset = () => show(initialPlace, { glides: true });
  const rest = (next: Place) =>
    Math.abs(next.zoom - 1) < nearOne ? reset() : show(settled(next), { glides: true });
  const stopHolding = () => {
    clearTimeout(holding.current);
    isHeld.current = false;
  };

  const bind = useGestures(
    viewer,
    {
      onPinch({ first, last, origin, movement: [scale], memo, event }) {
        stopHolding();
        const { clientWidth, clientHeight } = stage.current!;
        const [x, y] = [origin[0] - clientWidth / 2, origin[1] - clientHeight / 2];
        const start: Place & { fingers: readonly [number, number] } = first
          ? { ...place.current, fingers: [x, y] }
          : memo;
        const zoom = withinLimits(start.zoom * scale);
        // The point between the fingers stays between them.
        const growth = zoom / start.zoom;
        const next = {
          zoom,
          x: x - (start.fingers[0] - start.x) * growth,
          y: y - (start.fingers[1] - start.y) * growth,
        };
        if (last) rest(next);
        else show(event.type === 'wheel' ? settled(next) : next);
        return start;
      },
      onDrag(drag) {
        const { last, tap, pinching, cancel, memo } = drag;
        const [x, y] = drag.movement;
        const [, speed] = speedOf(drag);
        if (pinching) return cancel();
        if (tap) return;
        stopHolding();
        // A drag that begins during a pinch has no memo either.
        const start: Place = memo ?? place.current;
        if (start.zoom !== 1) {
          show(settled({ zoom: start.zoom, x: start.x + x, y: start.y + y }));
          return start;
        }
        const away = Math.abs(y) / stage.current!.clientHeight;
        if (!last) show({ zoom: 1, x: 0, y }, { away });
        else if (away > swipeShare || Math.abs(speed) > throwSpeed) onClose();
        else reset();
        return start;
      },
      onPointerDown({ event: { pointerType, target } }) {
        stopHolding();
        isByFinger.current = pointerType !== 'mouse';
        if (pointerType === 'mouse' || !picture.current!.contains(target as Node)) return;
        holding.current = setTimeout(() => {
          isHeld.current = true;
          hapticImpact('medium');
        }, holdTime);
      },
      onPointerUp() {
        const wasHeld = isHeld.current;
        isByFinger.current = false;
        stopHolding();
        if (wasHeld) onHeld();
      },
      onClick({ event }) {
        // This is the second tap of a double tap that has opened the viewer.
        if (event.timeStamp - openedAt < doubleTapWindow) return;
        if (!picture.current!.contains(event.target as Node)) {
          if (place.current.zoom === 1) onClose();
          return;
        }
        const isDouble = event.timeStamp - tappedAt.current < doubleTapWindow;
        tappedAt.current = isDouble ? Number.NEGATIVE_INFINITY : event.timeStamp;
        if (isDouble) reset();
      },
      onContextMenu({ event }) {
        event.preventDefault();
        // A resting finger also opens the phone's own context menu.
        if (!isByFinger.current) onHeld();
      },
    },
    { pinch: { pointer: { touch: true } } },
  );
  const zoomBy = (factor: number) => {
    const { zoom, x, y } = place.current;
    rest({ zoom: zoom * factor, x: x * factor, y: y * factor });
  };
  return { bind, zoomBy, reset };
}

function withinLimits(zoom: number): number {
  return Math.min(Math.max(zoom, smallestZoom), largestZoom);
}
