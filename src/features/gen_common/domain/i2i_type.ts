import type { L10n } from '@/gen_l10n/l10n';

/** What of the source picture an image-to-image request keeps. */
export type I2iType = 'normal' | 'depth' | 'canny';

/** The types that follow a preprocessed picture: its relief or its lines. */
export function isControlNet(type: I2iType | undefined): boolean {
  return type === 'depth' || type === 'canny';
}

export function displayI2iType(type: I2iType, { overall, depth, canny }: L10n): string {
  return { normal: overall, depth, canny }[type];
}
