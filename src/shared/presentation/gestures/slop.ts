/** In pixels. A finger that moves less than this taps or holds; beyond it, it drags. */
export const slop = 10;

/** For `useDrag`, whose own threshold suits only a mouse. */
export const tapsMayDrift = { filterTaps: true, tapsThreshold: slop } as const;
