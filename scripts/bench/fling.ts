import { setTimeout as sleep } from 'node:timers/promises';
import type { Phone } from './phone';

export type Point = readonly [x: number, y: number];

const steps = 10;
/** In milliseconds, the interval of a touch screen's events. */
const stepTime = 16;
/** In milliseconds. After a shorter pause, some pages add the last fling's speed to the new one. */
const holdTime = 80;

/**
 * A thumb's quick stroke and the glide after it. Its speed doesn't depend on how fast the page
 * answers.
 */
export async function fling({ session }: Phone, from: Point, to: Point): Promise<void> {
  const startedAt = Date.now() + holdTime;
  const touches: Promise<unknown>[] = [];
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', step: number, early = 0) => {
    const [x, y] = [0, 1].map((axis) => from[axis]! + ((to[axis]! - from[axis]!) * step) / steps);
    const touchPoints = type === 'touchEnd' ? [] : [{ x: x!, y: y! }];
    const timestamp = (startedAt + step * stepTime - early) / 1000;
    touches.push(session.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp }));
  };
  touch('touchStart', 0, holdTime);
  for (let step = 1; step <= steps; step++) {
    await sleep(Math.max(0, startedAt + step * stepTime - Date.now()));
    touch('touchMove', step);
  }
  touch('touchEnd', steps);
  await Promise.all(touches);
  await sleep(700);
}
