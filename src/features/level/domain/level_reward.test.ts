/*
 * Pins down the state of each reward and the order of the list.
 */
import { expect, test } from 'vitest';
import { unknownLevel } from './level';
import { fromLastTaken, rewardState } from './level_reward';

// At exactly 5 the reward of level 5 is still locked; 5.3 unlocks it. At 8.1 level 6 is reached
// too, but waits for 5.
test.each([
  [5, ['taken', 'locked', 'locked']],
  [5.3, ['taken', 'next', 'locked']],
  [8.1, ['taken', 'next', 'waiting']],
])('with the reward of level 4 taken, at level %d', (current, states) => {
  const level = { ...unknownLevel, current, acquired: 4 };
  expect([4, 5, 6].map((reward) => rewardState(reward, level))).toEqual(states);
});

test.each([
  [0, [4, 1, 2, 3]],
  [3, [3, 4, 1, 2]],
  [5, [1, 2, 3, 4]],
])('the list after %d rewards', (acquired, levels) => {
  expect(fromLastTaken([1, 2, 3, 4], acquired)).toEqual(levels);
});
