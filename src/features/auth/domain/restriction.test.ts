/*
 * Passes raw answers through `readRestrictData` and on to the rules for restrictions, so the cases
 * cover reading and judging together.
 */
import { expect, test } from 'vitest';
import { readRestrictData } from '../data/restriction_requests';
import { isOverTenYearsRestrict, restrictionKind } from './restriction';

/**
 * Given to both rules in place of the clock, as the cases lie within a second of their limits.
 */
const now = new Date('2026-06-15T12:00:00Z');

test.each([
  [0, null, 'warning', false],
  [0, '2026-06-15T11:59:59Z', 'none', false],
  [1, null, 'freeze', false],
  [1, '2026-06-15T11:59:59Z', 'none', false],
  [2, '2027-06-15T12:00:00Z', 'freeze', false],
  // Ten years count as 3650 days, regardless of leap years.
  [3, '2036-06-12T12:00:00Z', 'freeze', false],
  [3, '2036-06-12T12:00:01Z', 'freeze', true],
  [9999, null, 'none', false],
])('type %i until %s is a %s', (type, until, kind, isBan) => {
  const data = readRestrictData({ warning_type: type, restrict_until: until, cause: 1 });
  expect(restrictionKind(data, now)).toBe(kind);
  expect(isOverTenYearsRestrict(data, now)).toBe(isBan);
});

test('an unknown type is an error', () => {
  // Without an end, the check for an expired restriction is skipped and the type decides.
  const data = readRestrictData({ warning_type: 4, cause: 1 });
  expect(() => restrictionKind(data, now)).toThrow('未知のwarningType: 4');
});
