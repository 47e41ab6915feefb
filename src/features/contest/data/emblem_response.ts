import { type JsonMap, numberAt, textAt } from '@/shared/model/json';
import { parseDate } from '@/shared/utils/dates';
import type { Emblem, EmblemDetail } from '../domain/emblem';

export function readEmblem(json: JsonMap): Emblem {
  return { emblemId: Math.trunc(numberAt(json, 'emblem_id')), s3: textAt(json, 's3') };
}

export function readEmblemDetail(json: JsonMap): EmblemDetail {
  return {
    s3: textAt(json, 's3'),
    startDate: parseDate(textAt(json, 'start_date')),
    endDate: parseDate(textAt(json, 'end_date')),
    username: textAt(json, 'username'),
    point: Math.trunc(numberAt(json, 'point')),
    rank: Math.trunc(numberAt(json, 'rank')),
  };
}
