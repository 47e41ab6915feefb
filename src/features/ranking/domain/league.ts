/** The people of a range of levels, whose pictures are ranked among themselves. */
export interface League {
  readonly id: number;
  readonly minLevel: number;
  /** Absent for the highest league. */
  readonly maxLevel: number | undefined;
}

export const whaleLeagueId = 9;

/** Of leagues in rising order. Who has no known level yet counts to the first. */
export function leagueOfLevel(leagues: readonly League[], level: number): League | undefined {
  return leagues.findLast(({ minLevel }) => level >= minLevel) ?? leagues[0];
}
