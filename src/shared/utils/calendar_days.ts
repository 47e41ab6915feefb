const dayLength = 24 * 60 * 60 * 1000;

/** Numbers the days of the calendar here, so that a change of the clock makes none longer. */
function dayNumber(date: Date): number {
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / dayLength;
}

/** How many midnights lie between the two. */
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

/** For each of so many days from the first one, whether it is among the dates. */
export function daysFrom(first: Date, count: number, dates: readonly Date[]): readonly boolean[] {
  const days = new Set(dates.map(dayNumber));
  return Array.from({ length: count }, (_, index) => days.has(dayNumber(first) + index));
}

/** For each day of the week from Monday on, whether it is among the dates. */
export function daysOfWeek(today: Date, dates: readonly Date[]): readonly boolean[] {
  return daysFrom(startOfWeek(today), 7, dates);
}
