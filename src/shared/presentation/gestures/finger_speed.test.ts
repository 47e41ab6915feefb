import { expect, test } from 'vitest';
import { FingerSpeed } from './finger_speed';

/** Positions and times of a finger that moves down, from the first touch to its last movement. */
const ways: Readonly<Record<string, readonly (readonly [y: number, at: number])[]>> = {
  'a flick that a busy page hears of at once': [
    [0, 0],
    [120, 100],
  ],
  'a thumb that slows down before it lifts': [
    [0, 0],
    [50, 20],
    [90, 40],
    [115, 60],
    [120, 80],
  ],
};

test.each(Object.entries(ways))('%s has thrown; a rest takes the speed away', (_, way) => {
  const speed = new FingerSpeed();
  const [[start, begin], ...moves] = way as [[number, number], ...[number, number][]];
  speed.start([0, start], begin);
  for (const [y, at] of moves) speed.follow([0, y], at);
  const lastAt = moves.at(-1)![1];
  expect(speed.lift(lastAt + 10)[1]).toBeGreaterThan(1);
  expect(speed.lift(lastAt + 200)).toEqual([0, 0]);
});
