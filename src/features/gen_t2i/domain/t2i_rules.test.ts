/*
 * Checks the prices, the size offered for a model and the rounding of custom sizes, with sizes
 * written as text such as 512x768.
 */
import { expect, test } from 'vitest';
import { adjustImageSize, offeredSize } from './picture_sizes';
import { calculateT2iPrice } from './t2i_price';

const size = (text: string) => {
  const [width = 0, height = 0] = text.split('x').map(Number);
  return { width, height };
};

const prices = {
  twoShotRequiredDiamonds: 12,
  priceForV1AndV2: 6,
  priceForPixels960000To1080000: 8,
};

// The same 512x768 costs 6 alone and 12 as a two-shot, so the two-shot rule has to come first.
// 896x896 is no preset, and its 802,816 pixels fall in the step below 1,040,000.
test.each([
  ['832x1216', { isTwoShot: false, older: false }, 8],
  ['512x768', { isTwoShot: false, older: true }, 6],
  ['320x832', { isTwoShot: false, older: true }, 4],
  ['640x704', { isTwoShot: false, older: true }, 5],
  ['896x896', { isTwoShot: false, older: true }, 7],
  ['512x768', { isTwoShot: true, older: true }, 12],
])('%s with %j costs %d diamonds', (text, { isTwoShot, older }, price) => {
  expect(calculateT2iPrice(prices, { imageSize: size(text), isTwoShot }, older)).toBe(price);
});

test.each([
  ['832x1216', false, '832x1216'],
  ['512x768', false, '832x1216'],
  ['832x1216', true, '512x768'],
  ['504x896', true, '504x896'],
  ['640x704', true, '640x704'],
  ['600x704', true, '512x768'],
])('%s becomes, with custom sizes %s, %s', (text, supportsCustomSize, offered) => {
  expect(offeredSize(size(text), supportsCustomSize)).toEqual(size(offered));
});

test('a custom size is rounded to the nearest possible sides', () => {
  // 504 is 8 away from 512 but 56 from 448, and 352 is a tie that goes up.
  expect(adjustImageSize(size('504x352'))).toEqual(size('512x384'));
  // Lengths beyond either end get the first or last side.
  expect(adjustImageSize(size('10x2000'))).toEqual(size('320x896'));
});
