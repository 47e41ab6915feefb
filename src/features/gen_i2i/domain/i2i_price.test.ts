/*
 * Checks the price of a picture on both sides of every strength limit, for different types and
 * models.
 */
import { expect, test } from 'vitest';
import { requiredDiamondCount } from './i2i_price';

/**
 * The base price of 0 tests the lower bound: at strength 44 the sum is 0 - 1, and the price stays
 * 0.
 */
const prices = { basePriceForV1AndV2I2i: 4, basePriceForV3I2i: 0 };

test.each([
  ['normal', 2, [3, 4, 4, 5, 5, 6]],
  ['canny', 2, [4, 4, 4, 4, 4, 4]],
  ['normal', 3, [0, 0, 0, 1, 1, 2]],
] as const)('the price of the type %s with model %i, by strength', (i2iType, model, expected) => {
  // Limits are exclusive: 44 still gets the surcharge of -1, so 4 becomes 3, while 45 gets 0.
  const strengths = [44, 45, 59, 60, 74, 75];
  expect(
    strengths.map((strength) => requiredDiamondCount(prices, { i2iType, strength }, model)),
  ).toEqual(expected);
});
