import type { L10n } from '@/gen_l10n/l10n';

/** What an image-to-image request keeps of the source picture. */
export const i2iTypes = ['normal', 'depth', 'canny'] as const;

export type I2iType = (typeof i2iTypes)[number];

/** The types that use a preprocessed picture: its depth map or its edges. */
export type ControlNetType = Exclude<I2iType, 'normal'>;

export function isControlNet(type: I2iType | undefined): type is ControlNetType {
  return type === 'depth' || type === 'canny';
}

export function displayI2iType(type: I2iType, { overall, depth, canny }: L10n): string {
  return { normal: overall, depth, canny }[type];
}

export function describeI2iType(type: I2iType, l10n: L10n): string {
  const { overallDescription, depthDescription, cannyDescription } = l10n;
  return { normal: overallDescription, depth: depthDescription, canny: cannyDescription }[type];
}
