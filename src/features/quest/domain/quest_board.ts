import { isReceivable, type Mission } from './mission';

export type FilterOption = 'toBeReceived' | 'received' | 'locked';

/** The quests under a filter: those still to be received by their progress, others as they came. */
export function missionsUnder(
  filter: FilterOption,
  missions: readonly Mission[],
): readonly Mission[] {
  const passing = missions.filter((mission) => filterOf(mission) === filter);
  if (filter !== 'toBeReceived') return passing;
  return passing.sort((a, b) => ratioOf(b) - ratioOf(a));
}

/** The quest to turn to next: a reward that waits, else the one that is nearest to its target. */
export function nextMission(missions: readonly Mission[]): Mission | undefined {
  const open = missionsUnder('toBeReceived', missions);
  return open.find(isReceivable) ?? open[0];
}

function filterOf(mission: Mission): FilterOption {
  if (mission.missionState === 'locked') return 'locked';
  return mission.missionState === 'achieved' && mission.rewardReceived
    ? 'received'
    : 'toBeReceived';
}

/** Unlike the bar, the order tells how far beyond its target a quest is. */
function ratioOf({ currentTimes, targetTimes }: Mission): number {
  return targetTimes === 0 ? 1 : currentTimes / targetTimes;
}
