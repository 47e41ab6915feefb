import { type JsonMap, textAt } from '@/shared/model/json';
import { parseDate } from '@/shared/utils/dates';

/** An illustration event. */
export interface ContestData {
  readonly id: string;
  readonly startDate: Date;
  readonly endDate: Date;
  readonly entryStartDate: Date;
  readonly entryEndDate: Date;
  /** When the client shows its banner. */
  readonly displayStartDate: Date;
  readonly displayEndDate: Date;
}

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

export function isContestPeriod({ startDate, endDate }: ContestData): boolean {
  return isNowBetween(startDate, endDate);
}

export function isContestEntryPeriod({ entryStartDate, entryEndDate }: ContestData): boolean {
  return isNowBetween(entryStartDate, entryEndDate);
}

export function isContestDisplayPeriod({ displayStartDate, displayEndDate }: ContestData): boolean {
  return isNowBetween(displayStartDate, displayEndDate);
}

function isNowBetween(start: Date, end: Date): boolean {
  const now = Date.now();
  return start.getTime() < now && now < end.getTime();
}
