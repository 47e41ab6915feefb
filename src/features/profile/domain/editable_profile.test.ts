import { expect, test } from 'vitest';
import { isLinkValid } from './editable_profile';

test.each([
  ['', true],
  [' example.com/me ', true],
  ['http://例え.jp/私', true],
  ['just words', false],
  ['javascript:alert(1.0)', false],
])('the link "%s" is valid: %s', (link, isValid) => {
  expect(isLinkValid(link)).toBe(isValid);
});
