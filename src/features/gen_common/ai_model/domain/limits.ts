/*
 * Small calculations on the range of a model's setting.
 */
import type { Limits } from './ai_model';

/**
 * Both ends count: with 50 to 100, the value 100 is recommended, 101 isn't.
 */
export function isRecommended(value: number, { recommendedMin, recommendedMax }: Limits): boolean {
  return value >= recommendedMin && value <= recommendedMax;
}

export function recommendedMiddle({ recommendedMin, recommendedMax }: Limits): number {
  return (recommendedMin + recommendedMax) / 2;
}

/** Clamps a value to the limits. */
export function withinLimits(value: number, { min, max }: Limits): number {
  return Math.min(Math.max(value, min), max);
}
