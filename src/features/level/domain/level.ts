/** The user's progress. The service computes it, the client only shows it. */
export interface Level {
  /** The level; its fraction is the progress towards the next one. */
  readonly current: number;
  /** The last level whose reward was claimed; 0 for none. */
  readonly acquired: number;
  /** The points gained within the level, and the points that the level requires. */
  readonly childScore: number;
  readonly motherScore: number;
}

/** Placeholder until the service has answered. */
export const unknownLevel: Level = { current: -1, acquired: 0, childScore: 0, motherScore: 0 };

/** Whether a whole level was gained since the last claimed reward. */
export function hasRewardLeft({ current, acquired }: Level): boolean {
  return acquired !== 0 && current - acquired >= 1;
}
