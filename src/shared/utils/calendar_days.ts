const dayLength = 24 * 60 * 60 * 1000;

/** Numbers the local calendar days, so that a clock change doesn't make a day longer or shorter. */
function dayNumber(date: Date): number {
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / dayLength;
}

/** The number of midnights between the two dates. */
export function daysBetween(earlier: Date, later: Date): number {
  return dayNumber(later) - dayNumber(earlier);
}

/** 0 for Monday. */
export function weekdayIndex(date: Date): number {
  return (date.getDay() + 6) % 7;
}

/** Monday's midnight. */
export function startOfWeek(today: Date): Date {
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() - weekdayIndex(today));
}

/** For each of `count` days from the first, whether one of the dates is on it. */
export function daysFrom(first: Date, count: number, dates: readonly Date[]): readonly boolean[] {
  const days = new Set(dates.map(dayNumber));
  return Array.from({ length: count }, (_, index) => days.has(dayNumber(first) + index));
}

/** For each day of this week from Monday, whether one of the dates is on it. */
export function daysOfWeek(today: Date, dates: readonly Date[]): readonly boolean[] {
  return daysFrom(startOfWeek(today), 7, dates);
}
