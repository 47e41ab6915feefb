import { afterEach, expect, test } from 'vitest';
import { daysFrom, daysOfWeek } from './calendar_days';

const zone = process.env.TZ;
afterEach(() => {
  process.env.TZ = zone;
});

const marks = (days: readonly boolean[]) => days.map((isMarked) => (isMarked ? 'x' : '-')).join('');

test.each([
  ['Asia/Tokyo', '2024-10-09T15:00', ['2024-10-07', '2024-10-08T23:59'], 'xx-----'],
  ['Asia/Tokyo', '2024-10-09T15:00', ['2024-10-06T20:00', '2024-10-14T00:00'], '-------'],
  ['Asia/Tokyo', '2024-10-09T15:00', ['2024-10-06T20:00Z'], 'x------'],
  ['America/New_York', '2024-10-09T15:00', ['2024-10-06T20:00Z'], '-------'],
  // The clocks go back on this Sunday, and forward on the next one.
  ['America/New_York', '2024-11-03T23:30', ['2024-10-28T00:10', '2024-11-03T00:10'], 'x-----x'],
  ['America/New_York', '2024-03-10T00:30', ['2024-03-03T23:30', '2024-03-04T00:00'], 'x------'],
])('in %s on %s the week of %j is %s', (timeZone, today, dates, week) => {
  process.env.TZ = timeZone;
  const read = (date: string) => new Date(date.length === 10 ? `${date}T00:00` : date);
  expect(marks(daysOfWeek(read(today), dates.map(read)))).toBe(week);
});

test('days are counted by the calendar, however late somebody came', () => {
  process.env.TZ = 'America/New_York';
  const dates = ['2024-11-02T23:50', '2024-11-03T00:10', '2024-11-04T00:05', '2024-11-06T12:00'];
  const logins = dates.map((date) => new Date(date));
  expect(marks(daysFrom(logins[0]!, 6, logins))).toBe('xxx-x-');
});
