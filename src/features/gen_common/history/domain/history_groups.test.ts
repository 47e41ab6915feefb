/*
 * Checks how pictures are sorted into age groups, with now fixed at 0 so that each time is the
 * negated age.
 */
import { expect, test } from 'vitest';
import type { GenerateHistory } from './generate_history';
import { historyGroups } from './history_groups';

test('pictures are grouped by their age in full hours, in the order of the list', () => {
  // Minute 359 is just short of six hours and falls to group 3; -5 lies in the future and joins 59
  // in group 0.
  const ages = [59, 150, -5, 61, 359, 1259, 1260];
  const entries = ages.map((minutes) => ({ time: new Date(-minutes * 60_000) }) as GenerateHistory);
  const groups = historyGroups(entries, 0).map((group) => [group.elapsed, group.entries.length]);
  expect(groups).toEqual([
    [0, 2],
    [2, 1],
    [1, 1],
    [3, 1],
    [18, 1],
    [21, 1],
  ]);
});
