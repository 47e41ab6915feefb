const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;
const day = 24 * hour;

/** The service refills tickets at the even hours of UTC. */
export const refillHours = 2;

/** The service refills free tickets at the UTC hours that are multiples of the interval. */
export function timeUntilNextTicket(now: number, intervalHours: number): number {
  const timeOfDay = now % day;
  const interval = intervalHours * hour;
  return interval - (timeOfDay % interval);
}

/** "01:59:55" */
export function countdownText(time: number): string {
  return [time / hour, (time % hour) / minute, (time % minute) / second]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(':');
}

/** Whether the header replaces the countdown by a text: less than half a minute is left. */
export function isAboutToArrive(time: number): boolean {
  return time < 31 * second;
}

/**
 * Whether the level dialog says that the ticket is arriving: in the half minute after it was due.
 */
export function isArriving(time: number, intervalHours: number): boolean {
  const untilWholeMinute = time - (intervalHours * hour - minute);
  return untilWholeMinute >= 0 && untilWholeMinute < 31 * second;
}
