import sharp, { type Sharp } from 'sharp';
import { air } from './air';
import { type Brief, readPrompt } from './brief';
import { land } from './land';
import { BUST, bust, type Hand, type Person } from './person';
import { Random } from './random';
import { type Canvas, paletteOf, sky } from './sky';

/** What a picture is drawn from. Equal drawings give equal pictures. */
export interface Drawing {
  readonly prompt: string;
  readonly width: number;
  readonly height: number;
  readonly seed?: string;
  /** People with a look of their own, from left to right. Without them the prompt decides. */
  readonly people?: readonly Person[];
  readonly hand?: Hand;
  /** A picture this one is made from; the more strength, the less is left of it. */
  readonly source?: {
    readonly name: string;
    readonly bytes: Buffer;
    readonly strength: number;
    /** Set where only its outlines or its depth are followed, not its colours. */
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

/** Keeps what the source picture shows, and gives it the light and the air of the new scene. */
async function repaint(
  { bytes, strength, guide }: NonNullable<Drawing['source']>,
  drawing: Drawing,
  format: PictureFormat,
): Promise<Buffer> {
  const { width, height } = drawing;
  const scene = await rasterize(paint({ ...drawing, people: [] }), 'png');
  const source = await sharp(bytes)
    .flatten({ background: '#fff' })
    .resize(width, height, { fit: 'cover' })
    .png()
    .toBuffer();
  if (guide) {
    const blend = guide === 'lines' ? 'screen' : 'soft-light';
    return encode(sharp(scene).composite([{ input: source, blend }]), format);
  }
  const veil = await sharp(scene)
    .removeAlpha()
    .ensureAlpha(strength * 0.35)
    .png()
    .toBuffer();
  const layers = [{ input: scene, blend: 'soft-light' as const }, { input: veil }];
  return encode(sharp(source).composite(layers), format);
}

/** Keeps the latest pictures, so that a feed which is scrolled back costs nothing. */
export function remember(key: string, make: () => Promise<Buffer>): Promise<Buffer> {
  const picture = drawn.get(key) ?? make();
  drawn.delete(key);
  drawn.set(key, picture);
  const oldest = drawn.keys().next().value;
  if (drawn.size > KEPT && oldest !== undefined) drawn.delete(oldest);
  return picture;
}

function paint(drawing: Drawing): string {
  const { prompt, width, height, seed = '', people, hand = 'ink' } = drawing;
  const brief = readPrompt(prompt, seed);
  const random = new Random(`${brief.text} ${seed}`);
  const unit = Math.min(width, height) / 100;
  const canvas: Canvas = { width, height, unit, horizon: height * random.between(0.5, 0.62) };
  const palette = paletteOf(brief);
  const figures = people ?? (brief.hasPerson ? peopleOf(brief, seed) : []);
  const layers =
    brief.place === 'none'
      ? `<rect width="${width}" height="${height}" fill="${brief.tint ?? '#f4f1f6'}"/>`
      : sky(brief, palette, canvas, random) + land(brief, palette, canvas, random);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${layers}${figures
    .map((person, index) => place(person, index, figures.length, canvas, brief, hand))
    .join('')}${brief.place === 'none' ? '' : air(brief, canvas, random)}</svg>`;
}

function peopleOf({ text }: Brief, seed: string): readonly Person[] {
  const count = /two (girls|boys|people)|2girls|2boys|couple|friends/.test(text) ? 2 : 1;
  return Array.from({ length: count }, (_, index) => ({ look: text, seed: `${seed} ${index}` }));
}

function place(
  person: Person,
  index: number,
  count: number,
  { width, height, unit }: Canvas,
  { text }: Brief,
  hand: Hand,
): string {
  const share = /close-up|face/.test(text)
    ? 1.5
    : /full body|scenery|from afar/.test(text)
      ? 0.85
      : 1.2;
  const scale = (unit * 100 * share * (count > 1 ? 0.68 : 1)) / BUST.width;
  const center = (width / (count + 1)) * (index + 1);
  const x = center - (BUST.width * scale) / 2;
  const y = height - BUST.height * scale;
  return `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) scale(${scale.toFixed(4)})">${bust(person, hand)}</g>`;
}
