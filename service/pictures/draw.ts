import { createHash } from 'node:crypto';
import sharp from 'sharp';

/** What a picture is drawn from. Equal drawings give equal pictures. */
export interface Drawing {
  readonly prompt: string;
  readonly width: number;
  readonly height: number;
  readonly seed?: string;
}

export async function draw(drawing: Drawing, format: 'png' | 'webp'): Promise<Buffer> {
  const { prompt, width, height, seed = '' } = drawing;
  const hue =
    createHash('sha256')
      .update(prompt + seed)
      .digest()
      .readUInt16BE() % 360;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <linearGradient id="g" x2="0" y2="1"><stop stop-color="hsl(${hue} 70% 75%)"/><stop offset="1" stop-color="hsl(${(hue + 60) % 360} 60% 55%)"/></linearGradient>
    <rect width="100%" height="100%" fill="url(#g)"/></svg>`;
  const picture = sharp(Buffer.from(svg));
  return format === 'png' ? picture.png().toBuffer() : picture.webp({ quality: 82 }).toBuffer();
}
