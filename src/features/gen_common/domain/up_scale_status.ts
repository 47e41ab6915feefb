/** The upscale state of one picture, in the order of the service's codes 0 to 3. */
const upScaleStatuses = [
  'notUpScaled',
  'upScaleCompletedAndNotReplaced',
  'upScaleCompletedAndReplaced',
  'upScaleInProgress',
] as const;

export type UpScaleStatus = (typeof upScaleStatuses)[number];

export function upScaleStatusFrom(code: number): UpScaleStatus {
  return upScaleStatuses[Math.trunc(code)] ?? 'notUpScaled';
}
