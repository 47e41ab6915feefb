/*
 * Decides which picture sizes a model is offered and maps other sizes onto ones it accepts. The
 * supportsCustomSize flag picks one of two preset lists, and only with the flag set does a size
 * outside the list pass, if both its sides are in customSides. The presets are checked separately
 * because some of their sides, such as 504, are not custom sides.
 */
import type { GenerationImageSize } from '@/features/gen_common/domain/generation_image_size';

const olderPresets: readonly GenerationImageSize[] = [
  { width: 504, height: 896 },
  { width: 512, height: 768 },
  { width: 640, height: 640 },
  { width: 768, height: 512 },
  { width: 896, height: 504 },
];

const newerPresets: readonly GenerationImageSize[] = [
  { width: 768, height: 1344 },
  { width: 832, height: 1216 },
  { width: 1024, height: 1024 },
  { width: 1216, height: 832 },
  { width: 1344, height: 768 },
];

/** The possible lengths of each side of a custom size. */
export const customSides: readonly number[] = [320, 384, 448, 512, 576, 640, 704, 768, 832, 896];

export function presetSizes(supportsCustomSize: boolean): readonly GenerationImageSize[] {
  return supportsCustomSize ? olderPresets : newerPresets;
}

export function isPreset(size: GenerationImageSize, supportsCustomSize: boolean): boolean {
  return presetSizes(supportsCustomSize).some((preset) => isSameSize(preset, size));
}

export function isSameSize(a: GenerationImageSize, b: GenerationImageSize): boolean {
  return a.width === b.width && a.height === b.height;
}

/** The size itself if the model supports it, else the model's default. */
export function offeredSize(
  size: GenerationImageSize | undefined,
  supportsCustomSize: boolean,
): GenerationImageSize {
  // A custom size passes only if rounding leaves it unchanged: 640x704 does, but 600x704 would
  // become 576x704 and gets the default instead.
  const isOffered =
    size !== undefined &&
    (isPreset(size, supportsCustomSize) ||
      (supportsCustomSize && isSameSize(size, adjustImageSize(size))));
  // The default is the second entry, 512x768 or 832x1216, so reordering a list changes it.
  return isOffered ? size : presetSizes(supportsCustomSize)[1]!;
}

/** The nearest custom size. Halfway between two, the larger one. */
export function adjustImageSize({ width, height }: GenerationImageSize): GenerationImageSize {
  return { width: nearestSide(width), height: nearestSide(height) };
}

function nearestSide(length: number): number {
  // The sides ascend, so with <= the later, larger one wins a tie: 352 is 32 away from both 320
  // and 384 and becomes 384.
  return customSides.reduce((best, side) =>
    Math.abs(side - length) <= Math.abs(best - length) ? side : best,
  );
}
