import { type JsonMap, textAt } from '@/shared/model/json';
import { parseDate } from '@/shared/utils/dates';
import type { ContestData } from '../domain/contest_data';

export function readContestData(json: JsonMap): ContestData {
  const dateAt = (key: string) => parseDate(textAt(json, key));
  return {
    id: textAt(json, 'id'),
    startDate: dateAt('start_date'),
    endDate: dateAt('end_date'),
    entryStartDate: dateAt('entry_start_date'),
    entryEndDate: dateAt('entry_end_date'),
    displayStartDate: dateAt('display_start_date'),
    displayEndDate: dateAt('display_end_date'),
  };
}
