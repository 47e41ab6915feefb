/*
 * Checks that a login bonus is read with counts given as text or number and with dates as local
 * days, and that malformed parts throw.
 */
import { expect, test } from 'vitest';
import { readTicketDistResponse } from './login_bonus_response';

test('a bonus is read with its gifts and login dates', () => {
  const ticket = [
    ['Login Bonus', '10'],
    ['Rookie Bonus', 5],
  ];
  const bonus = readTicketDistResponse({ supply: true, ticket, login_dates: ['2024-10-07'] });
  expect(bonus).toMatchObject({
    supply: true,
    ticket: [
      { name: 'Login Bonus', count: 10 },
      { name: 'Rookie Bonus', count: 5 },
    ],
    loginDates: [new Date(2024, 9, 7)],
  });
});

// Each case spoils one part of an otherwise readable answer, so that part alone must cause the
// error.
test.each([
  { ticket: [['Login Bonus']] },
  { ticket: [['Login Bonus', 'ten']] },
  { ticket: null },
  { vote_items: {} },
  { login_dates: ['yesterday'] },
])('%j is no bonus', (answer) => {
  expect(() => readTicketDistResponse({ supply: true, ...answer })).toThrow();
});
