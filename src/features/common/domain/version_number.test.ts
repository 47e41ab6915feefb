/*
 * Checks the numbers made from versions, and the error for those that can't be converted.
 */
import { expect, test } from 'vitest';
import { formatVersionNumber } from './version_number';

test.each([
  ['3.2.1', 30201],
  ['3.10', 31000],
  ['3', 30000],
  ['12.0.4', 120004],
  ['', 0],
])('version %s is %i', (version, number) => {
  expect(formatVersionNumber(version)).toBe(number);
});

// `toThrow` looks for a string within the message, so the error has to name the refused version.
test.each(['1.2.3.4', '1.x', '1.2-beta'])('%s is refused', (version) => {
  expect(() => formatVersionNumber(version)).toThrow(version);
});
