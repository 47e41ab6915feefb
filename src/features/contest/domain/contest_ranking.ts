import type { Identifiable } from '@/shared/model/paged_async_value';

/** The sort order of a contest's entries. */
export type ContestRankingSortOrder = 'total' | 'last6h' | 'newest';

/** A row of a contest's ranking of people. */
export interface ContestRankedUser extends Identifiable {
  readonly username: string;
  readonly name: string;
  readonly iconS3: readonly string[];
  readonly voteCount: number;
  readonly order: number;
}

/** The signed-in person's points in a contest. */
export interface ContestMyPoint {
  readonly voteCount: number;
}
