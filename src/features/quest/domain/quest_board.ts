import { isReceivable, type Mission } from './mission';

export type FilterOption = 'toBeReceived' | 'received' | 'locked';

/** The quests that match a filter. Those still to be received are sorted by progress. */
export function missionsUnder(
  filter: FilterOption,
  missions: readonly Mission[],
): readonly Mission[] {
  const passing = missions.filter((mission) => filterOf(mission) === filter);
  if (filter !== 'toBeReceived') return passing;
  return passing.sort((a, b) => ratioOf(b) - ratioOf(a));
}

/** The quest to show first: one with an unclaimed reward, else the one nearest to its target. */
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

/** Not capped at 1 like the progress bar, so quests beyond their target sort by how far. */
function ratioOf({ currentTimes, targetTimes }: Mission): number {
  return targetTimes === 0 ? 1 : currentTimes / targetTimes;
}
