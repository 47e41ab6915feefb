import sharp, { type Sharp } from 'sharp';
import type { Look } from '../../assets_src/figure/look';
import { svgDocument } from '../../assets_src/kit/svg';
import { air } from './air';
import { readPrompt } from './brief';
import { land } from './land';
import { people } from './people';
import { Random } from './random';
import { type Canvas, paletteOf, sky } from './sky';
import { type Style, styleWash } from './style';

/** Everything a picture depends on. Equal drawings give equal pictures. */
export interface Drawing {
  readonly prompt: string;
  readonly width: number;
  readonly height: number;
  readonly seed?: string;
  /** People with a given appearance, from left to right. Without them the prompt decides. */
  readonly people?: readonly Look[];
  readonly style?: Style;
  /** The picture that this one is made from. The higher `strength`, the less of it remains. */
  readonly source?: {
    readonly name: string;
    readonly bytes: Buffer;
    readonly strength: number;
    /** Uses only the source's outlines or depth, without its colours. */
    readonly guide?: 'lines' | 'relief';
  };
}

export type PictureFormat = 'png' | 'webp';

const KEPT = 300;
const drawn = new Map<string, Promise<Buffer>>();

export function draw(drawing: Drawing, format: PictureFormat): Promise<Buffer> {
  const { source, ...painted } = drawing;
  const key = `${format} ${source?.name} ${source?.strength} ${JSON.stringify(painted)}`;
  return remember(key, () =>
    source ? repaint(source, drawing, format) : rasterize(paint(drawing), format),
  );
}

export function rasterize(svg: string, format: PictureFormat): Promise<Buffer> {
  return encode(sharp(Buffer.from(svg)), format);
}

function encode(picture: Sharp, format: PictureFormat): Promise<Buffer> {
  return format === 'png'
    ? picture.png({ compressionLevel: 6 }).toBuffer()
    : picture.webp({ quality: 84, effort: 2 }).toBuffer();
}

/** Keeps the content of the source picture, with the light and atmosphere of the new scene. */
async function repaint(
  { bytes, strength, guide }: NonNullable<Drawing['source']>,
  drawing: Drawing,
  format: PictureFormat,
): Promise<Buffer> {
  const { width, height } = drawing;
  const scene = await rasterize(paint({ ...drawing, people: [] }), 'png');
  const source = await sharp(bytes)
    .autoOrient()
    .flatten({ background: '#fff' })
    .resize(width, height, { fit: 'cover' })
    .png()
    .toBuffer();
  if (guide) {
    // Outlines are white on black, and are drawn in black.
    const input = guide === 'lines' ? await sharp(source).negate().blur(0.8).toBuffer() : source;
    const blend = guide === 'lines' ? 'multiply' : 'hard-light';
    return encode(sharp(scene).composite([{ input, blend }]), format);
  }
  const veil = await sharp(scene)
    .removeAlpha()
    .ensureAlpha(Math.min(strength, 1) ** 2 * 0.7)
    .png()
    .toBuffer();
  const layers = [{ input: scene, blend: 'soft-light' as const }, { input: veil }];
  return encode(sharp(source).composite(layers), format);
}

/** Caches the latest pictures, so that scrolling a feed back costs nothing. */
export function remember(key: string, make: () => Promise<Buffer>): Promise<Buffer> {
  const picture = drawn.get(key) ?? make();
  drawn.delete(key);
  drawn.set(key, picture);
  const oldest = drawn.keys().next().value;
  if (drawn.size > KEPT && oldest !== undefined) drawn.delete(oldest);
  return picture;
}

function paint(drawing: Drawing): string {
  const { prompt, width, height, seed = '' } = drawing;
  const brief = readPrompt(prompt, seed);
  const random = new Random(`${brief.text} ${seed}`);
  const unit = Math.min(width, height) / 100;
  const canvas: Canvas = { width, height, unit, horizon: height * random.between(0.5, 0.62) };
  const palette = paletteOf(brief);
  const scene =
    brief.place === 'none'
      ? `<rect width="${width}" height="${height}" fill="${brief.tint ?? '#f4f1f6'}"/>`
      : sky(brief, palette, canvas, random) +
        land(brief, palette, canvas, random) +
        air(brief, canvas, random);
  const wash = drawing.style ? styleWash(drawing.style) : '';
  return svgDocument(width, height, scene + people(brief, canvas, seed, drawing.people) + wash);
}
