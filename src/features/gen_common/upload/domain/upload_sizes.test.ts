/*
 * Checks the sizes of the three upload copies, including pictures at the area limits and ones too
 * thin to scale.
 */
import { expect, test } from 'vitest';
import type { PictureSize } from '@/platform/picture_codec';
import { cappedSizeOf, displaySizeOf, sourceSizeOf } from './upload_sizes';

const sides = (size: PictureSize | undefined) => size && `${size.width}x${size.height}`;

// 1176 × 880 is below the source area, so it needs no source copy. Its capped copy has the factor
// 0.755: 887.8 × 664.4 is rounded to 888 × 664 before the cut to multiples of 8.
test.each([
  [4032, 3024, '1336x1000', '1176x880', '880x664'],
  [3024, 4032, '1000x1336', '880x1176', '664x880'],
  [1343, 1343, '1336x1336', '1024x1024', '768x768'],
  [1024, 1024, '1024x1024', '1024x1024', '768x768'],
  [1920, 1080, '1336x752', '1360x768', '1024x576'],
  [1176, 880, '1176x880', undefined, '888x664'],
  [1344, 100, '1336x96', undefined, undefined],
  [768, 768, '768x768', undefined, undefined],
  [501, 303, '496x296', undefined, undefined],
])('the copies of a picture of %i × %i', (width, height, ...copies) => {
  const sizes = [displaySizeOf, sourceSizeOf, cappedSizeOf].map((of) => of({ width, height }));
  expect(sizes.map(sides)).toEqual(copies);
});

// The second is thick enough at first, but scaling by 1343 / 5000 leaves a height of 5.
test.each([
  [7, 500],
  [5000, 20],
])('a picture of %i × %i is too thin', (width, height) => {
  expect(() => displaySizeOf({ width, height })).toThrow(RangeError);
});
