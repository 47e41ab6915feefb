import { type JsonMap, numberAt, textAt } from '@/shared/model/json';
import { parseUtcDate } from '@/shared/utils/dates';
import type { Emblem, EmblemDetail } from '../domain/emblem';

export function readEmblem(json: JsonMap): Emblem {
  return { emblemId: Math.trunc(numberAt(json, 'emblem_id')), s3: textAt(json, 's3') };
}

export function readEmblemDetail(json: JsonMap): EmblemDetail {
  return {
    s3: textAt(json, 's3'),
    // The service writes the term in UTC. Read as UTC too, a time without a zone keeps its date.
    startDate: parseUtcDate(textAt(json, 'start_date')),
    endDate: parseUtcDate(textAt(json, 'end_date')),
    username: textAt(json, 'username'),
    point: Math.trunc(numberAt(json, 'point')),
    rank: Math.trunc(numberAt(json, 'rank')),
  };
}
