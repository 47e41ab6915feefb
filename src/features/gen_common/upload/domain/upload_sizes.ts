import type { PictureSize } from '@/platform/picture_codec';

/** A picture that was uploaded to the backend. */
export interface UploadedPicture {
  readonly url: string;
  readonly size: PictureSize;
}

const longestDisplaySide = 1343;
const sourceArea = 1024 * 1024;
const earlyModelsArea = 768 * 768;
/** The models need sides that are multiples of this many pixels. */
const blockSide = 8;

/** The size of the copy that is displayed. A small picture is never enlarged. */
export function displaySizeOf(size: PictureSize): PictureSize {
  return scaled(size, Math.min(1, longestDisplaySide / Math.max(size.width, size.height)));
}

/** The size of the copy used as image-to-image source; undefined if the picked file can be used. */
export function sourceSizeOf(size: PictureSize): PictureSize | undefined {
  return areaOf(size) < sourceArea ? undefined : scaledToArea(size, sourceArea);
}

/** The size of the copy that models 1 and 2 need; undefined if they can take the picture itself. */
export function cappedSizeOf(size: PictureSize): PictureSize | undefined {
  return areaOf(size) <= earlyModelsArea ? undefined : scaledToArea(size, earlyModelsArea);
}

/** Rounds both sides down to multiples of `blockSide`. Throws if nothing is left. */
export function inWholeBlocks({ width, height }: PictureSize): PictureSize {
  if (Math.min(width, height) < blockSide) throw new RangeError('The picture is too thin');
  return { width: width - (width % blockSide), height: height - (height % blockSide) };
}

function areaOf({ width, height }: PictureSize): number {
  return width * height;
}

function scaledToArea(size: PictureSize, area: number): PictureSize {
  return scaled(size, Math.sqrt(area / areaOf(size)));
}

function scaled({ width, height }: PictureSize, factor: number): PictureSize {
  return inWholeBlocks({ width: Math.round(width * factor), height: Math.round(height * factor) });
}
