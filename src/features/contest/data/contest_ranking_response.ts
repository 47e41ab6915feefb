import { integerAt, type JsonMap, listAt, textAt } from '@/shared/model/json';
import type {
  ContestMyPoint,
  ContestRankedUser,
  ContestRankingSortOrder,
} from '../domain/contest_ranking';

/** The service's names for the sort orders. */
export const contestRankingSortOrders: Readonly<Record<ContestRankingSortOrder, string>> = {
  total: 'total',
  last6h: '6h',
  newest: 'newest',
};

export function readContestRankedUser(json: JsonMap): ContestRankedUser {
  const username = textAt(json, 'username');
  return {
    contentId: username,
    username,
    name: textAt(json, 'name'),
    iconS3: listAt(json, 'icon_s3', String),
    voteCount: integerAt(json, 'vote_count'),
    order: integerAt(json, 'order'),
  };
}

export function readContestMyPoint(json: JsonMap): ContestMyPoint {
  return { voteCount: integerAt(json, 'vote_count') };
}
