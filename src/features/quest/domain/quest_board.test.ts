/*
 * Checks how the quest board filters and sorts, and which quest it puts first, on one shared list.
 */
import { expect, test } from 'vitest';
import type { Mission } from './mission';
import { type FilterOption, missionsUnder, nextMission } from './quest_board';

/**
 * The position in this list becomes the `missionId`, so the numbers expected below are row indexes
 * from 0.
 */
const missions = (
  [
    ['ongoing', 0, 1, false],
    ['locked', 1, 9, false],
    ['ongoing', 1, 2, false],
    ['achieved', 1, 1, true],
    ['ongoing', 0, 0, false],
    ['ongoing', 3, 4, false],
    ['locked', 8, 9, false],
    ['ongoing', 2, 4, false],
    ['achieved', 5, 5, false],
  ] as const
).map(
  ([missionState, currentTimes, targetTimes, rewardReceived], missionId): Mission => ({
    missionId,
    missionState,
    currentTimes,
    targetTimes,
    rewardReceived,
    missionType: 'post',
    diamonds: 10,
    inviteSlots: 0,
  }),
);

// The ratios are 1, 1, 0.75, 0.5, 0.5 and 0. Quest 4 has a target of 0, which counts as 1, and
// ties keep the order of the list.
test.each<[FilterOption, number[]]>([
  ['toBeReceived', [4, 8, 5, 2, 7, 0]],
  ['received', [3]],
  ['locked', [1, 6]],
])('the board under %s', (filter, ids) => {
  expect(missionsUnder(filter, missions).map(({ missionId }) => missionId)).toEqual(ids);
});

// Quest 4 sorts first but is still ongoing, so quest 8 wins.
test('an unclaimed reward comes before any unfinished quest', () => {
  expect(nextMission(missions)?.missionId).toBe(8);
  expect(nextMission(missions.slice(0, 4))?.missionId).toBe(2);
});
