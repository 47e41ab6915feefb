/*
 * Checks that a painted area covers what is in sight at once, stays below 2.5 screens in size, and
 * suffices for a sideways move only as far as the table says.
 */
import { expect, test } from 'vitest';
import { areaToPaint, showsAll } from './painted_area';

const rect = (x: number, y: number, width: number, height: number) => ({ x, y, width, height });
const screen = rect(0, 0, 390, 700);

test.each([
  ['a small object, wherever it is moved', rect(70, 250, 240, 180), 300, true],
  ['a zoomed picture, within the reserve', rect(-5000, -5000, 1e4, 1e4), 100, true],
  ['a zoomed picture, beyond the reserve', rect(-5000, -5000, 1e4, 1e4), 200, false],
  ['an object out of sight, while it stays there', rect(900, 0, 50, 50), 300, true],
  ['an off-screen object that is moved in', rect(900, 0, 50, 50), 600, false],
])('the painted area, and whether it suffices for a move: %s', (_, reach, way, lasts) => {
  const area = areaToPaint(reach, screen, true);
  expect(showsAll(area, reach, screen)).toBe(true);
  expect(area.width * area.height).toBeLessThan(2.5 * screen.width * screen.height);
  // Shifting the screen by `way` equals moving the content left. The zoomed picture is painted up
  // to x = 512: a screen at 100 ends at 490, one at 200 ends at 590.
  expect(showsAll(area, reach, { ...screen, x: way })).toBe(lasts);
});
