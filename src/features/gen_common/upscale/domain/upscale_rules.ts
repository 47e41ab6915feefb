import type { ABTestConfig } from '@/shared/config/ab_test_config';
import { isEarlyModel } from '../../ai_model/domain/ai_model';
import type { GeneratedImage } from '../../domain/generated_image';

const earlyModelsPrice = 6;

/** The price in diamonds. */
export function upscalePrice(
  prices: Pick<ABTestConfig, 'priceForV3Upscale'>,
  modelId: number,
): number {
  return isEarlyModel(modelId) ? earlyModelsPrice : prices.priceForV3Upscale;
}

export function isUpscaleAvailable({ rawImageUrl, upScaleStatus }: GeneratedImage): boolean {
  return rawImageUrl !== '' && upScaleStatus === 'notUpScaled';
}
