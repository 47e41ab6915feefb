const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;
const day = 24 * hour;

/** The service refills tickets at the even hours of UTC. */
export const refillHours = 2;

/** Free tickets come back at those hours of UTC that the interval divides. */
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

/** The header counts no further than this: the ticket is as good as there. */
export function isAboutToArrive(time: number): boolean {
  return time < 31 * second;
}

/** The level dialog says so for a while after the ticket was due. */
export function isArriving(time: number, intervalHours: number): boolean {
  const untilWholeMinute = time - (intervalHours * hour - minute);
  return untilWholeMinute >= 0 && untilWholeMinute < 31 * second;
}
