import { ignoreNextClick } from './ignore_next_click';

interface Point {
  readonly x: number;
  readonly y: number;
}

interface DragDown {
  /** Whether a drag that starts here is of interest. */
  readonly begins?: () => boolean;
  /** The finger is this far below the point where the drag was recognised. */
  readonly move: (distance: number) => void;
  /** The finger was lifted; `speed` is in pixels per millisecond, downwards. */
  readonly end: (distance: number, speed: number) => void;
}

const slop = 8;

/**
 * Tells of a finger, or a mouse, that drags `place` down. What scrolls inside goes first: the drag
 * begins only where that is at its top.
 */
export function watchDragDown(place: HTMLElement, { begins, move, end }: DragDown): () => void {
  const listening = new AbortController();
  const { signal } = listening;
  let start: Point | undefined;
  let isDragging = false;
  let distance = 0;
  let speed = 0;
  let movedAt = 0;

  const begin = (target: EventTarget | null, point: Point) => {
    const isFree = !isScrolledDown(target) && (begins?.() ?? true);
    start = isFree ? point : undefined;
    isDragging = false;
  };
  /** Gives whether the movement belongs to a drag. */
  const follow = ({ x, y }: Point, now: number): boolean => {
    if (start === undefined) return false;
    const down = y - start.y;
    const aside = Math.abs(x - start.x);
    if (!isDragging) {
      if (Math.abs(down) < slop && aside < slop) return down > aside;
      if (down <= aside) {
        start = undefined;
        return false;
      }
      isDragging = true;
      distance = 0;
      speed = 0;
      movedAt = now;
    }
    const next = Math.max(0, down - slop);
    if (now > movedAt) speed = (next - distance) / (now - movedAt);
    distance = next;
    movedAt = now;
    move(distance);
    return true;
  };
  const finish = (now: number, isCancelled = false) => {
    start = undefined;
    if (!isDragging) return;
    isDragging = false;
    // A finger that rested before it was lifted has thrown nothing.
    if (isCancelled) end(0, 0);
    else end(distance, now - movedAt > 80 ? 0 : speed);
  };

  place.addEventListener(
    'touchstart',
    ({ target, touches, timeStamp }) => {
      if (touches.length === 1) begin(target, pointOf(touches[0]!));
      else finish(timeStamp, true);
    },
    { signal, passive: true },
  );
  place.addEventListener(
    'touchmove',
    (event) => {
      // Once the browser scrolls, it can't be stopped any more: then this is no drag.
      if (!event.cancelable) finish(event.timeStamp, true);
      else if (follow(pointOf(event.touches[0]!), event.timeStamp)) event.preventDefault();
    },
    { signal, passive: false },
  );
  place.addEventListener('touchend', ({ timeStamp }) => finish(timeStamp), { signal });
  place.addEventListener('touchcancel', ({ timeStamp }) => finish(timeStamp, true), { signal });

  place.addEventListener(
    'pointerdown',
    ({ pointerType, button, target, clientX, clientY }) => {
      if (pointerType !== 'mouse' || button !== 0 || isTextField(target)) return;
      begin(target, { x: clientX, y: clientY });
      const pressing = new AbortController();
      const whilePressed = { signal: AbortSignal.any([signal, pressing.signal]) };
      const onMove = (event: PointerEvent) => {
        const point = { x: event.clientX, y: event.clientY };
        if (follow(point, event.timeStamp)) getSelection()?.removeAllRanges();
      };
      const onUp = ({ timeStamp }: PointerEvent) => {
        pressing.abort();
        if (isDragging) ignoreNextClick();
        finish(timeStamp);
      };
      window.addEventListener('pointermove', onMove, whilePressed);
      window.addEventListener('pointerup', onUp, whilePressed);
    },
    { signal },
  );
  return () => listening.abort();
}

function pointOf({ clientX, clientY }: Touch): Point {
  return { x: clientX, y: clientY };
}

function isScrolledDown(target: EventTarget | null): boolean {
  for (let element = target as Element | null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return true;
  }
  return false;
}

function isTextField(target: EventTarget | null): boolean {
  return target instanceof Element && target.closest('input, textarea') !== null;
}
