import { useState } from 'react';

export type Point = readonly [x: number, y: number];

interface Moment {
  readonly point: Point;
  readonly at: number;
}

/**
 * In milliseconds. Only this recent a movement counts, since a thumb slows down before it lifts.
 */
const lately = 100;

/**
 * Measures the speed of a finger. The first touch is included, because a busy page receives all
 * events of a flick at once.
 */
export class FingerSpeed {
  #moments: Moment[] = [];

  start(point: Point, at: number): void {
    this.#moments = [{ point, at }];
  }

  /** Returns the speed in pixels per millisecond, to the right and down. */
  follow(point: Point, at: number): Point {
    const moments = this.#moments;
    moments.push({ point, at });
    while (moments.length > 2 && moments[1]!.at <= at - lately) moments.shift();
    const first = moments[0]!;
    const time = at - first.at;
    if (time <= 0) return [0, 0];
    return [(point[0] - first.point[0]) / time, (point[1] - first.point[1]) / time];
  }

  /** The finger is lifted where it was last. */
  lift(at: number): Point {
    return this.follow(this.#moments.at(-1)?.point ?? [0, 0], at);
  }
}

/** The fields of a `useDrag` event that are needed here. */
interface Drag {
  readonly first: boolean;
  readonly initial: Point;
  readonly startTime: number;
  readonly xy: Point;
  readonly timeStamp: number;
}

/** Returns a function that measures a component's drags. Call it for each of their events. */
export function useDragSpeed(): (drag: Drag) => Point {
  const [speed] = useState(() => new FingerSpeed());
  return ({ first, initial, startTime, xy, timeStamp }) => {
    if (first) speed.start(initial, startTime);
    return speed.follow(xy, timeStamp);
  };
}

export function pointOf({ clientX, clientY }: Touch | PointerEvent): Point {
  return [clientX, clientY];
}
