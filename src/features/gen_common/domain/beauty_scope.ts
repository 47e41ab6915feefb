import type { Limits } from '../ai_model/domain/ai_model';

/** Converts the slider's 0 to 200 into the service's 0.5 to -0.5, rounded to two decimals. */
export function convertToBackendValue(sliderValue: number): number {
  return Number((0.5 - sliderValue / 200).toFixed(2));
}

export function convertToFrontendValue(serverValue: number): number {
  return Math.round(200 * (0.5 - serverValue));
}

/** Converts a model's limits to the slider's scale, which is inverted. */
export function frontendValues({ min, recommendedMin, recommendedMax, max }: Limits): Limits {
  return {
    min: convertToFrontendValue(max),
    recommendedMin: convertToFrontendValue(recommendedMax),
    recommendedMax: convertToFrontendValue(recommendedMin),
    max: convertToFrontendValue(min),
  };
}
