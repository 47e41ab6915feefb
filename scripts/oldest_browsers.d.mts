import type { CompatData } from '@mdn/browser-compat-data';

export const published: CompatData;
export function isNewer(feature: unknown): boolean;
