import sharp from 'sharp';
import { area } from './world';

/** What a generation can take from a source picture besides its colours: outlines or depth. */
export type Guide = 'lines' | 'relief';

const SIDE = 16;
/** How much a smaller copy may differ from its original: the mean difference, out of 255. */
const TOLERANCE = 4;

/**
 * The preprocessed pictures. A request doesn't say that it contains one, and for older models
 * clients upload a smaller copy. So they are recognised by their content, not by their URL.
 */
class Guides {
  private readonly all: { userId: number; guide: Guide; thumbnail: Buffer }[] = [];

  async add(userId: number, guide: Guide, picture: Buffer): Promise<void> {
    this.all.push({ userId, guide, thumbnail: await thumbnailOf(picture) });
  }

  async recognize(userId: number, picture: Buffer): Promise<Guide | undefined> {
    const thumbnail = await thumbnailOf(picture);
    return this.all.findLast(
      (known) => known.userId === userId && difference(known.thumbnail, thumbnail) <= TOLERANCE,
    )?.guide;
  }
}

function thumbnailOf(picture: Buffer): Promise<Buffer> {
  return sharp(picture)
    .flatten({ background: '#fff' })
    .toColourspace('srgb')
    .resize(SIDE, SIDE, { fit: 'fill' })
    .raw()
    .toBuffer();
}

function difference(a: Buffer, b: Buffer): number {
  return a.reduce((sum, value, index) => sum + Math.abs(value - b[index]!), 0) / a.length;
}

export const guides = area(() => new Guides());
