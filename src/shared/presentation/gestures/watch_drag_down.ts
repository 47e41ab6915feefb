import { isEnlarged } from '@/shared/themes/scale';
import { abortWithin } from './abort_within';
import { FingerSpeed, type Point, pointOf } from './finger_speed';
import { ignoreNextClick } from './ignore_next_click';
import { slop } from './slop';

interface DragDown {
  /** Whether to follow a drag that starts now. */
  readonly begins?: () => boolean;
  /** Called with the distance from where the drag was recognised. */
  readonly move: (distance: number) => void;
  /** Called at the release. `speed` is in pixels per millisecond, downwards. */
  readonly end: (distance: number, speed: number) => void;
}

/**
 * Presses that a watcher already handles: pulling a list must not also drag the sheet around it.
 */
const takenPresses = new WeakSet<Event>();

/**
 * Recognises a drag down on `place`, with a finger or a mouse. Scrolling has priority: the drag
 * starts only when the content under the finger is at its top.
 */
export function watchDragDown(place: HTMLElement, { begins, move, end }: DragDown): () => void {
  const listening = new AbortController();
  const { signal } = listening;
  const speed = new FingerSpeed();
  let start: Point | undefined;
  let isDragging = false;
  let distance = 0;

  const begin = (press: Event, point: Point) => {
    const isFree =
      !takenPresses.has(press) && !isScrolledDown(press.target) && (begins?.() ?? true);
    if (isFree) takenPresses.add(press);
    start = isFree ? point : undefined;
    isDragging = false;
    speed.start(point, press.timeStamp);
  };
  /** Returns whether the movement is part of a drag. */
  const follow = (point: Point, now: number): boolean => {
    // A finger that has lifted an item of a sortable list moves only that item.
    if (start !== undefined && place.querySelector('[data-lifted="true"]')) finish(now, true);
    if (start === undefined) return false;
    speed.follow(point, now);
    const down = point[1] - start[1];
    const aside = Math.abs(point[0] - start[0]);
    if (!isDragging) {
      if (Math.abs(down) < slop && aside < slop) return down > aside;
      if (down <= aside) {
        start = undefined;
        return false;
      }
      isDragging = true;
    }
    distance = Math.max(0, down - slop);
    move(distance);
    return true;
  };
  const finish = (now: number, isCancelled = false) => {
    start = undefined;
    if (!isDragging) return;
    isDragging = false;
    if (isCancelled) end(0, 0);
    else end(distance, speed.lift(now)[1]);
  };

  const onTouch = (event: TouchEvent) => {
    const { type, touches, timeStamp } = event;
    if (type === 'touchend') finish(timeStamp);
    // A scroll that the browser has started can't be stopped, so this is no drag.
    else if (type === 'touchcancel' || !event.cancelable) finish(timeStamp, true);
    else if (follow(pointOf(touches[0]!), timeStamp)) event.preventDefault();
  };
  listenToTouch(place, onTouch, signal);
  let touch = abortWithin(signal);
  place.addEventListener(
    'touchstart',
    (press) => {
      const { target, touches, timeStamp } = press;
      if (touches.length > 1 || isEnlarged()) return finish(timeStamp, true);
      begin(press, pointOf(touches[0]!));
      touch.abort();
      touch = abortWithin(signal);
      // If the touched element is removed, further touch events are dispatched only there.
      const onLostTouch = (event: TouchEvent) => {
        if (!place.contains(target as Node)) onTouch(event);
      };
      listenToTouch(target!, onLostTouch, touch.signal);
    },
    { signal, passive: true },
  );

  place.addEventListener(
    'pointerdown',
    (press) => {
      const { pointerType, button, target, clientX, clientY } = press;
      if (pointerType !== 'mouse' || button !== 0 || isTextField(target)) return;
      begin(press, [clientX, clientY]);
      const pressing = abortWithin(signal);
      const whilePressed = { signal: pressing.signal };
      const onMove = (event: PointerEvent) => {
        const isDrag = follow([event.clientX, event.clientY], event.timeStamp);
        if (isDrag) getSelection()?.removeAllRanges();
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

function listenToTouch(
  element: EventTarget,
  listener: (event: TouchEvent) => void,
  signal: AbortSignal,
): void {
  for (const type of ['touchmove', 'touchend', 'touchcancel']) {
    element.addEventListener(type, listener as EventListener, { signal, passive: false });
  }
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
