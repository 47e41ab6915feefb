/** The size of the requested picture, in pixels. */
export interface GenerationImageSize {
  readonly width: number;
  readonly height: number;
}

export function sizeString({ width, height }: GenerationImageSize): string {
  return `${width},${height}`;
}

const standardRatios = [
  ['9:16', 9 / 16],
  ['16:9', 16 / 9],
  ['3:2', 3 / 2],
  ['2:3', 2 / 3],
  ['1:1', 1],
] as const;

export function nearestStandardAspectRatio({ width, height }: GenerationImageSize): string {
  // Compares width divided by height: 832 by 1216 gives about 0.684, which is 0.018 from 2:3 but
  // 0.122 from 9:16.
  const distance = (ratio: number) => Math.abs(width / height - ratio);
  // Only a strictly smaller distance replaces the best, so a tie keeps the earlier entry, and a
  // height of 0 ends at 9:16.
  const [label] = standardRatios.reduce((best, next) =>
    distance(next[1]) < distance(best[1]) ? next : best,
  );
  return label;
}
