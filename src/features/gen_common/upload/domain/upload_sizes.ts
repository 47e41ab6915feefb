import type { PictureSize } from '@/platform/picture_codec';

/** A picture that the backend keeps. */
export interface UploadedPicture {
  readonly url: string;
  readonly size: PictureSize;
}

const longestDisplaySide = 1343;
const sourceArea = 1024 * 1024;
const earlyModelsArea = 768 * 768;
/** The models work on blocks of this many pixels a side. */
const blockSide = 8;

/** Of the copy that stands for a picked picture. A small picture is never enlarged. */
export function displaySizeOf(size: PictureSize): PictureSize {
  return scaled(size, Math.min(1, longestDisplaySide / Math.max(size.width, size.height)));
}

/** Of the copy that a picture is redrawn from; none where the picked file itself serves. */
export function sourceSizeOf(size: PictureSize): PictureSize | undefined {
  return areaOf(size) < sourceArea ? undefined : scaledToArea(size, sourceArea);
}

/** Of the copy that models 1 and 2 need; none where they take the picture as it is. */
export function cappedSizeOf(size: PictureSize): PictureSize | undefined {
  return areaOf(size) <= earlyModelsArea ? undefined : scaledToArea(size, earlyModelsArea);
}

/** Rounds both sides down to what the models take. Throws where that leaves nothing. */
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
