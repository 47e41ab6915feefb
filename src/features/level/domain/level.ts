/** How far the user has come. The service counts, the client only shows. */
export interface Level {
  /** With the way to the next one as its fraction. */
  readonly current: number;
  /** The last level whose reward was taken; 0 when none was. */
  readonly acquired: number;
  /** The points gained inside the level, and those that the level takes. */
  readonly childScore: number;
  readonly motherScore: number;
}

/** Stands in until the service has said it. */
export const unknownLevel: Level = { current: -1, acquired: 0, childScore: 0, motherScore: 0 };

/** Whether a whole level was gained since the last reward. */
export function hasRewardLeft({ current, acquired }: Level): boolean {
  return acquired !== 0 && current - acquired >= 1;
}
