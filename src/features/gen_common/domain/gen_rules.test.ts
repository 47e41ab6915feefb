/*
 * Checks the rules for ticket prices, refill countdowns and tips with fixed inputs. Times are
 * passed in as arguments, so no clock has to be faked.
 */
import { expect, test, vi } from 'vitest';
import { hoursAndMinutes, untilNextDiamonds, untilNextTicket } from './recovery_times';
import { readTicketTable, requiredTickets } from './required_tickets';
import { chooseTips, fallbackTips } from './tips';

test.each([
  ['{"3":2}', 3, 8, 2],
  ['{"3":2}', 5, 8, 1],
  ['{"3":2}', 3, 0, 0],
  ['{"3":0}', 3, 8, 0],
  ['', undefined, 8, 1],
])('with %s a picture of model %s at %d diamonds costs %d tickets', (text, id, price, tickets) => {
  // A report fails the test here. The empty text passes too, as unparsable text yields an empty
  // table without a report.
  const table = readTicketTable(text, (error) => expect.unreachable(error.message));
  expect(requiredTickets(table, id, price)).toBe(tickets);
});

test('a wrong count of tickets is reported, and spoils no other price', () => {
  const report = vi.fn();
  const table = readTicketTable('{"3":"2","4":3,"5":-1}', report);
  // The text "2" and the negative -1 are left out, so models 3 and 5 fall back to 1 ticket, while
  // 4 keeps its 3.
  expect([3, 4, 5].map((id) => requiredTickets(table, id, 8))).toEqual([1, 3, 1]);
  expect(report).toHaveBeenCalledTimes(2);
});

test.each([
  ['2025-03-01T10:00:00Z', [2, 0], [14, 0]],
  ['2025-03-01T23:30:00Z', [0, 30], [0, 30]],
  ['2025-03-02T00:00:00Z', [2, 0], [24, 0]],
])('at %s the countdowns start right', (time, ticket, diamonds) => {
  // Exactly on a refill the countdown shows the whole period, not zero: at midnight 2 and 24 hours
  // remain.
  const now = Date.parse(time);
  expect(hoursAndMinutes(untilNextTicket(now))).toEqual(ticket);
  expect(hoursAndMinutes(untilNextDiamonds(now))).toEqual(diamonds);
});

test('beginners get their own tips, and a broken table never hides the card', () => {
  // A single tip under key 0 makes the random choice certain.
  const tip = (title: string) => ({ 0: { title, body: '' } });
  const table = JSON.stringify({ rookie: tip('first steps'), normal: tip('details') });
  expect(chooseTips(table, 2.9).title).toBe('first steps');
  expect(chooseTips(table, 3).title).toBe('details');
  // The last table has one tip, so index 0 is drawn, but its key is "1" and nothing is found.
  const broken = ['', '{"rookie":{}}', '{"rookie":{"1":{"title":"a","body":"b"}}}'];
  for (const text of broken) expect(chooseTips(text, -1)).toEqual(fallbackTips);
});
