import sharp from 'sharp';
import { area } from './world';

/** What of a picture another one follows: its outlines or its depth. */
export type Guide = 'lines' | 'relief';

const SIDE = 16;
/** The most by which a smaller copy differs from its original, on average and out of 255. */
const TOLERANCE = 4;

/**
 * The preprocessed pictures. A request doesn't say that it sends one, and for the older models
 * clients upload a smaller copy of it: so they are known by their look, not by their address.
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
