/** People within a range of levels, whose pictures have their own ranking. */
export interface League {
  readonly id: number;
  readonly minLevel: number;
  /** Absent for the highest league. */
  readonly maxLevel: number | undefined;
}

export const whaleLeagueId = 9;

/** `leagues` are in ascending order. Somebody whose level isn't known yet is in the first one. */
export function leagueOfLevel(leagues: readonly League[], level: number): League | undefined {
  return leagues.findLast(({ minLevel }) => level >= minLevel) ?? leagues[0];
}
