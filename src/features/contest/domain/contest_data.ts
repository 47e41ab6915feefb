/** An illustration event. */
export interface ContestData {
  readonly id: string;
  readonly startDate: Date;
  readonly endDate: Date;
  readonly entryStartDate: Date;
  readonly entryEndDate: Date;
  /** When the client starts to show its banner. */
  readonly displayStartDate: Date;
  readonly displayEndDate: Date;
}

/** The contest that a picture enters while it is being published. */
export const halloweenContestId = '01HG7QJXN5BNVZ6XKPQ3YFGJ8T';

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
