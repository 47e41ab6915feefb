import type { Identifiable } from '@/shared/model/paged_async_value';
import type { Place } from '@/shared/services/analytics/place';

/** The order of a contest's entries. */
export type ContestRankingSortOrder = 'total' | 'last6h' | 'newest';

export const contestOrderAt = {
  contest24hRanking: 'last6h',
  contestNewest: 'newest',
  contestTotalRanking: 'total',
} as const satisfies Partial<Record<Place, ContestRankingSortOrder>>;

/** Names one of a contest's three lists of entries. */
export type ContestPlace = keyof typeof contestOrderAt;

export function isContestPlace(place: Place): place is ContestPlace {
  return place in contestOrderAt;
}

/** A row of a contest's ranking of people. */
export interface ContestRankedUser extends Identifiable {
  readonly username: string;
  readonly name: string;
  readonly iconS3: readonly string[];
  readonly voteCount: number;
  readonly order: number;
}

/** How the signed-in person stands in a contest. */
export interface ContestMyPoint {
  readonly voteCount: number;
  readonly rank?: number | undefined;
}
