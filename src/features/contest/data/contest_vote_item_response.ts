import { type JsonMap, numberAt, textAt } from '@/shared/model/json';
import type { ContestVoteItem } from '../domain/contest_vote_item';

export function readContestVoteItem(json: JsonMap): ContestVoteItem {
  return {
    id: textAt(json, 'id'),
    name: textAt(json, 'name'),
    s3: textAt(json, 's3'),
    point: Math.trunc(numberAt(json, 'point')),
    quantity: Math.trunc(numberAt(json, 'quantity')),
  };
}
