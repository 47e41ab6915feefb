/** How far a finger may drift, in pixels, and still tap or hold. Beyond that it drags. */
export const slop = 10;

/** For `useDrag`, whose own threshold suits only a mouse. */
export const tapsMayDrift = { filterTaps: true, tapsThreshold: slop } as const;
