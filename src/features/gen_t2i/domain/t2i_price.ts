/*
 * Works out the price of a picture by the first rule that fits. A two-shot costs the same at any
 * size, then come models without custom sizes, then presets, and what remains is priced by its
 * pixels. Configured prices below zero count as zero.
 */
import type { GenerationImageSize } from '@/features/gen_common/domain/generation_image_size';
import type { ABTestConfig } from '@/shared/config/ab_test_config';
import { isPreset } from './picture_sizes';

type Prices = Pick<
  ABTestConfig,
  'twoShotRequiredDiamonds' | 'priceForV1AndV2' | 'priceForPixels960000To1080000'
>;

/** The price in diamonds of custom sizes with fewer pixels than this. */
const customPrices = [
  [390_000, 4],
  [580_000, 5],
  [750_000, 6],
  [1_040_000, 7],
  [1_400_000, 8],
  [Number.POSITIVE_INFINITY, 9],
] as const;

interface Priced {
  readonly imageSize: GenerationImageSize;
  readonly isTwoShot: boolean;
}

/** The price of one picture, in diamonds. */
export function calculateT2iPrice(
  prices: Prices,
  { imageSize, isTwoShot }: Priced,
  supportsCustomSize: boolean,
): number {
  if (isTwoShot) return atLeastNothing(prices.twoShotRequiredDiamonds);
  if (!supportsCustomSize) return atLeastNothing(prices.priceForPixels960000To1080000);
  if (isPreset(imageSize, supportsCustomSize)) return atLeastNothing(prices.priceForV1AndV2);
  const pixels = imageSize.width * imageSize.height;
  // The limits must ascend, since the first match wins: 640x704 has 450,560 pixels, so it costs 5.
  // The infinite last limit ensures a match.
  return customPrices.find(([below]) => pixels < below)![1];
}

function atLeastNothing(price: number): number {
  return Math.max(price, 0);
}
