import { expect, test } from 'vitest';
import { pageAfter } from './page_turn';

test.each([
  ['a short slow pull', 1, -0.4, 0, 1],
  ['a pull past the middle', 1, -0.6, 0, 2],
  ['a short flick', 1, 0.05, 0.8, 0],
  ['a long pull that is thrown back', 1, -0.8, 0.8, 1],
  ['a flick before the first page', 0, 0.6, 1, 0],
  ['a flick past the last page', 2, -0.6, -1, 2],
])('%s on page %i of three', (_, index, shift, speed, expected) => {
  expect(pageAfter(index, 3, { shift, speed })).toBe(expected);
});
