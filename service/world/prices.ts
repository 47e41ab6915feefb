import { configuration } from './configuration';
import type { World } from './world';

export interface Size {
  readonly width: number;
  readonly height: number;
}

/** The picture sizes of the two older models, and of all others. */
const olderSizes = ['504,896', '512,768', '640,640', '768,512', '896,504'];
const newerSizes = ['768,1344', '832,1216', '1024,1024', '1216,832', '1344,768'];

const OLDER_UPSCALE_PRICE = 6;

const byPixels = [
  [390_000, 4],
  [580_000, 5],
  [750_000, 6],
  [1_040_000, 7],
  [1_400_000, 8],
  [Number.POSITIVE_INFINITY, 9],
] as const;

export function isOfferedSize({ width, height }: Size, supportsCustomSize: boolean): boolean {
  return supportsCustomSize || newerSizes.includes(`${width},${height}`);
}

export function textToImagePrice(world: World, size: Size, supportsCustomSize: boolean): number {
  const config = configuration(world);
  if (!supportsCustomSize) return config.number('price_for_pixels_960000_to_1080000');
  if (olderSizes.includes(`${size.width},${size.height}`))
    return config.number('price_for_v1_and_v2');
  const pixels = size.width * size.height;
  return byPixels.find(([below]) => pixels < below)?.[1] ?? 0;
}

export function twoCharacterPrice(world: World): number {
  return configuration(world).number('two_shot_required_diamonds');
}

/**
 * `strength` affects the price only if the picture itself is changed, not if its outlines are used.
 */
export function imageToImagePrice(world: World, model: number, strength?: number): number {
  const key = model >= 3 ? 'base_price_for_v3_i2i' : 'base_price_for_v1_and_v2_i2i';
  const base = configuration(world).number(key);
  if (strength === undefined) return Math.max(0, base);
  const extra = strength >= 75 ? 2 : strength >= 60 ? 1 : strength >= 45 ? 0 : -1;
  return Math.max(0, base + extra);
}

export function upscalePrice(world: World, model: number): number {
  return model >= 3 ? configuration(world).number('price_for_v3_upscale') : OLDER_UPSCALE_PRICE;
}

export function requiredTickets(world: World, model: number): number {
  return configuration(world).table('ai_model_required_tickets')[String(model)] ?? 1;
}
