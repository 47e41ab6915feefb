import sharp from 'sharp';
import type { Look } from '../../assets_src/figure/look';
import { eyeTones, hairTones, skinTones, type Tones } from '../../assets_src/figure/palette';
import { channels } from './color';

const SIDE = 96;
/** Colours closer than this count as equal. */
const ALIKE = 22;

type Color = readonly number[];
/** Left, top, right and bottom, as fractions of the picture's size. */
type Region = readonly [number, number, number, number];
type Shade = 0 | 1 | 2;

const [LIGHT, BASE, DARK] = [0, 1, 2] as const;
const SKINS = Object.values(skinTones).map(([light]) => channels(light));
const IRISES = Object.values(eyeTones).map(([, base]) => channels(base));

const HAIR: Region = [0.3, 0.1, 0.7, 0.4];
const FACE: Region = [0.3, 0.2, 0.7, 0.7];
const CORNER: Region = [0, 0, 0.02, 0.02];

/** The colours of a person in the middle of a picture, as close as the figure's palette allows. */
export async function lookInPicture(bytes: Buffer): Promise<Partial<Look>> {
  const pixels = await sharp(bytes)
    .flatten({ background: '#fff' })
    .toColourspace('srgb')
    .resize(SIDE, SIDE, { fit: 'fill', kernel: 'nearest' })
    .raw()
    .toBuffer();
  const ground = colorsIn(pixels, CORNER);
  const face = without(colorsIn(pixels, FACE), ground);
  const skinLike = face.filter((color) => isAmong(color, SKINS));
  const skin = commonest(skinTones, [LIGHT], skinLike) ?? 'light';
  const notSkin = (colors: readonly Color[]) => without(colors, skinTones[skin].map(channels));
  const top = notSkin(without(colorsIn(pixels, HAIR), ground));
  const hair = commonest(hairTones, [BASE, DARK], top) ?? 'violet';
  const rest = without(notSkin(face), hairTones[hair].map(channels));
  // Cheeks and lips cover more pixels than the eyes, so only close matches to an iris count.
  const irises = rest.filter((color) => isAmong(color, IRISES));
  const eyes = commonest(eyeTones, [BASE], irises) ?? 'amber';
  return { skin, hair: [hair], eyes: [eyes] };
}

function colorsIn(pixels: Buffer, [left, top, right, bottom]: Region): Color[] {
  const colors: Color[] = [];
  for (let y = Math.floor(top * SIDE); y < bottom * SIDE; y++) {
    for (let x = Math.floor(left * SIDE); x < right * SIDE; x++) {
      const start = (y * SIDE + x) * 3;
      colors.push([...pixels.subarray(start, start + 3)]);
    }
  }
  return colors;
}

/** Returns all colours if none would be left, since a picture of one colour still has that one. */
function without(colors: readonly Color[], unwanted: readonly Color[]): readonly Color[] {
  const left = colors.filter((color) => !isAmong(color, unwanted));
  return left.length > 0 ? left : colors;
}

function isAmong(color: Color, others: readonly Color[]): boolean {
  return others.some((other) => distance(color, other) < ALIKE);
}

/** The palette's entry that is the closest match for most of the colours, in one of its shades. */
function commonest<Name extends string>(
  palette: Readonly<Record<Name, Tones>>,
  shades: readonly Shade[],
  colors: readonly Color[],
): Name | undefined {
  const samples = (Object.keys(palette) as Name[]).flatMap((name) =>
    shades.map((shade) => ({ name, tone: channels(palette[name][shade]) })),
  );
  const votes = new Map<Name, number>();
  for (const color of colors) {
    const { name } = samples.reduce((a, b) =>
      distance(color, b.tone) < distance(color, a.tone) ? b : a,
    );
    votes.set(name, (votes.get(name) ?? 0) + 1);
  }
  return [...votes].sort(([, a], [, b]) => b - a)[0]?.[0];
}

function distance(first: Color, second: Color): number {
  return Math.hypot(...first.map((value, index) => value - (second[index] ?? 0)));
}
