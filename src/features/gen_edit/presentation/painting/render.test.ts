/*
 * Freezes large strokes on a fake canvas to check that frozenLine stops making bitmaps at its
 * limit and starts again once one is closed.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { black } from '../../domain/color';
import { origin } from '../../domain/geometry';
import { newLine } from '../../domain/new_objects';
import { extendedTo } from '../../domain/stroke';
import { frozenLine } from './render';

class Canvas {
  constructor(
    private readonly width: number,
    private readonly height: number,
  ) {}
  /**
   * Whatever the painter reads from this context is a function that does nothing.
   */
  getContext = () => new Proxy({}, { get: () => () => {} });
  transferToImageBitmap = () => ({
    width: this.width,
    height: this.height,
    // A closed ImageBitmap has a width of 0, and frozenLine recognizes freed bitmaps by that.
    close() {
      this.width = 0;
    },
  });
}

afterEach(() => vi.unstubAllGlobals());

test('strokes stay lines when their bitmaps would fill the memory, until some are freed', () => {
  vi.stubGlobal('OffscreenCanvas', Canvas);
  const start = newLine(origin, { color: black, strokeWidth: 5, isStraight: false });
  const freeze = () => frozenLine(extendedTo(start, { x: 2000, y: 2000 }));
  const strokes = [freeze(), freeze(), freeze(), freeze()];
  // The limit is 50 million pixels in total, so three of these bitmaps fit and a fourth doesn't.
  expect(strokes.map(({ kind }) => kind)).toEqual([
    'cachedLine',
    'cachedLine',
    'cachedLine',
    'line',
  ]);
  if (strokes[0]?.kind === 'cachedLine') strokes[0].image.close();
  // The closed bitmap makes room for one more, not two.
  expect([freeze().kind, freeze().kind]).toEqual(['cachedLine', 'line']);
});
