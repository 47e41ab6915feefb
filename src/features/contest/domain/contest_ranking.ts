import { integerAt, type JsonMap, listAt, optionalIntegerAt, textAt } from '@/shared/model/json';

/** The order of a contest's entries, by its name in the request. */
export const contestRankingSortOrders = { total: 'total', last6h: '6h', newest: 'newest' } as const;
export type ContestRankingSortOrder = keyof typeof contestRankingSortOrders;

/** A row of a contest's ranking of people. */
export interface ContestRankedUser {
  readonly username: string;
  readonly name: string;
  readonly iconS3: readonly string[];
  readonly voteCount: number;
  readonly order: number;
}

export function readContestRankedUser(json: JsonMap): ContestRankedUser {
  return {
    username: textAt(json, 'username'),
    name: textAt(json, 'name'),
    iconS3: listAt(json, 'icon_s3', String),
    voteCount: integerAt(json, 'vote_count'),
    order: integerAt(json, 'order'),
  };
}

/** How the signed-in person stands in a contest. */
export interface ContestMyPoint {
  readonly voteCount: number;
  readonly rank?: number | undefined;
}

export function readContestMyPoint(json: JsonMap): ContestMyPoint {
  return { voteCount: integerAt(json, 'vote_count'), rank: optionalIntegerAt(json, 'rank') };
}
