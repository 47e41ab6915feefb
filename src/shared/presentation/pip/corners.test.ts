import { expect, test } from 'vitest';
import { cornerOffsets, nearestCorner } from './corners';

const screen = { width: 400, height: 800 };
const size = { width: 100, height: 100 };
const offsets = cornerOffsets(screen, size, { top: 56, right: 0, bottom: 356, left: 0 });

test('the corners keep clear of the bars and the keyboard', () => {
  expect(offsets).toEqual({
    topLeft: { x: 16, y: 72 },
    topRight: { x: 284, y: 72 },
    bottomLeft: { x: 16, y: 328 },
    bottomRight: { x: 284, y: 328 },
  });
});

test.each([
  [{ x: 160, y: 90 }, 'topRight'],
  [{ x: 20, y: 500 }, 'bottomLeft'],
  [{ x: 150, y: 328 }, 'bottomLeft'],
  [{ x: 150, y: 200 }, 'topLeft'],
])('a window let go at %j glides to %s', (place, corner) => {
  expect(nearestCorner(offsets, place)).toBe(corner);
});
