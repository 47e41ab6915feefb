import { isEnlarged } from '@/shared/themes/scale';
import { abortWithin } from './abort_within';
import { FingerSpeed, type Point, pointOf } from './finger_speed';
import { ignoreNextClick } from './ignore_next_click';
import { preventFling } from './prevent_fling';
import { slop } from './slop';

export interface SidewaysDrag {
  /** Called with the distance to the right of the first touch. */
  readonly move: (distance: number) => void;
  /** Called at the release. `speed` is in pixels per millisecond, to the right. */
  readonly end: (distance: number, speed: number) => void;
}

/**
 * Recognises a sideways drag on `place`, with a finger or a mouse. Once it is clear, `begin`
 * returns who follows a drag from that point. A finger that drifts slightly still taps, and a
 * vertical movement is ignored.
 */
export function watchDragSideways(
  place: HTMLElement,
  begin: (start: Point) => SidewaysDrag,
): () => void {
  const listening = new AbortController();
  const { signal } = listening;
  let drag: SidewaysDrag | undefined;

  const follow = (press: PointerEvent) => {
    const pressing = abortWithin(signal);
    const start = pointOf(press);
    const speed = new FingerSpeed();
    speed.start(start, press.timeStamp);
    let distance = 0;

    const finish = (distance: number, speed: number) => {
      pressing.abort();
      drag?.end(distance, speed);
      drag = undefined;
    };
    const onMove = (event: PointerEvent) => {
      speed.follow(pointOf(event), event.timeStamp);
      distance = event.clientX - start[0];
      if (drag === undefined) {
        const vertical = Math.abs(event.clientY - start[1]);
        if (Math.max(Math.abs(distance), vertical) < slop) return;
        if (Math.abs(distance) <= vertical) {
          // A scrolling finger causes no click, but a mouse does.
          if (press.pointerType === 'mouse') ignoreNextClick();
          return pressing.abort();
        }
        drag = begin(start);
      }
      getSelection()?.removeAllRanges();
      drag.move(distance);
    };
    const onUp = ({ timeStamp }: PointerEvent) => {
      if (drag !== undefined) ignoreNextClick();
      finish(distance, speed.lift(timeStamp)[0]);
    };
    const listen = (type: `pointer${'move' | 'up' | 'cancel'}`, listener: typeof onMove) =>
      window.addEventListener(
        type,
        (event) => event.pointerId === press.pointerId && listener(event),
        { signal: pressing.signal },
      );
    listen('pointermove', onMove);
    listen('pointerup', onUp);
    listen('pointercancel', () => finish(0, 0));
  };

  place.addEventListener(
    'pointerdown',
    (press) => {
      const movesPage = press.pointerType !== 'mouse' && isEnlarged();
      if (press.isPrimary && press.button === 0 && !movesPage) follow(press);
    },
    { signal },
  );
  // A thumb swipes in an arc, which the browser would take for the start of a scroll.
  preventFling(place, () => drag !== undefined, signal);
  return () => listening.abort();
}
