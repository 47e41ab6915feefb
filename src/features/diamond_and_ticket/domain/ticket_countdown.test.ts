/*
 * Checks the countdown and both "arriving" texts at the edges of their time windows.
 */
import { expect, test } from 'vitest';
import {
  countdownText,
  isAboutToArrive,
  isArriving,
  timeUntilNextTicket,
} from './ticket_countdown';

test.each([
  ['13:59:40.000', 2, '00:00:20', { header: true, dialog: false }],
  ['13:59:29.100', 2, '00:00:30', { header: true, dialog: false }],
  ['13:59:29.000', 2, '00:00:31', { header: false, dialog: false }],
  ['14:00:00.000', 2, '02:00:00', { header: false, dialog: false }],
  ['14:00:30.000', 2, '01:59:30', { header: false, dialog: true }],
  ['14:01:00.000', 2, '01:59:00', { header: false, dialog: true }],
  ['14:01:01.000', 2, '01:58:59', { header: false, dialog: false }],
  ['22:30:00.000', 2, '01:30:00', { header: false, dialog: false }],
  ['22:30:00.000', 6, '01:30:00', { header: false, dialog: false }],
])('at %s, with a ticket every %i hours, the next one takes %s', (time, hours, text, getting) => {
  // At 13:59:29.100 there are 30.9 seconds left, shown as 30 and still under the header's limit of
  // 31; at 13:59:29.000 exactly 31 are left and the header keeps the countdown. At 22:30 intervals
  // of 2 and 6 hours agree, since both end at midnight.
  const left = timeUntilNextTicket(Date.parse(`2024-10-09T${time}Z`), hours);
  expect(countdownText(left)).toBe(text);
  expect({ header: isAboutToArrive(left), dialog: isArriving(left, hours) }).toEqual(getting);
});
