import { isEarlyModel } from '@/features/gen_common/ai_model/domain/ai_model';
import { isControlNet } from '@/features/gen_common/domain/i2i_type';
import type { ABTestConfig } from '@/shared/config/ab_test_config';
import type { I2iInput } from './i2i_input';

type Prices = Pick<ABTestConfig, 'basePriceForV1AndV2I2i' | 'basePriceForV3I2i'>;

/** Surcharges for strengths below these limits: the more is redrawn, the higher the price. */
const surcharges = [
  [45, -1],
  [60, 0],
  [75, 1],
  [Number.POSITIVE_INFINITY, 2],
] as const;

/** The price of one picture, in diamonds. */
export function requiredDiamondCount(
  prices: Prices,
  { i2iType, strength }: Pick<I2iInput, 'i2iType' | 'strength'>,
  modelId: number,
): number {
  const base = isEarlyModel(modelId) ? prices.basePriceForV1AndV2I2i : prices.basePriceForV3I2i;
  const surcharge = isControlNet(i2iType) ? 0 : surcharges.find(([below]) => strength < below)![1];
  return Math.max(base + surcharge, 0);
}
