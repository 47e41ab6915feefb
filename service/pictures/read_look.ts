import sharp from 'sharp';
import type { Look } from '../../assets_src/figure/look';
import { eyeTones, hairTones, skinTones, type Tones } from '../../assets_src/figure/palette';
import { channels } from './color';

const SIDE = 48;
/** Colours closer than this count as one. */
const ALIKE = 36;

type Color = readonly number[];
/** Left, top, right and bottom, as shares of the picture. */
type Region = readonly [number, number, number, number];

const HAIR: Region = [0.3, 0.1, 0.7, 0.4];
const FACE: Region = [0.3, 0.2, 0.7, 0.7];
const CORNER: Region = [0, 0, 0.03, 0.03];

/** The colours of somebody who stands in the middle of a picture, as near as the figure has them. */
export async function lookInPicture(bytes: Buffer): Promise<Partial<Look>> {
  const pixels = await sharp(bytes)
    .flatten({ background: '#fff' })
    .toColourspace('srgb')
    .resize(SIDE, SIDE, { fit: 'fill', kernel: 'nearest' })
    .raw()
    .toBuffer();
  const ground = colorsIn(pixels, CORNER);
  const face = without(colorsIn(pixels, FACE), ground);
  const skins = Object.values(skinTones).flat().map(channels);
  const skin = commonest(
    skinTones,
    face.filter((color) => isAmong(color, skins)),
    'light',
  );
  const notSkin = (colors: readonly Color[]) => without(colors, skinTones[skin].map(channels));
  const hair = commonest(hairTones, notSkin(without(colorsIn(pixels, HAIR), ground)), 'violet');
  const eyes = commonest(eyeTones, without(notSkin(face), hairTones[hair].map(channels)), 'amber');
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

/** All of them where nothing would be left: a picture of one colour still has that colour. */
function without(colors: readonly Color[], unwanted: readonly Color[]): readonly Color[] {
  const left = colors.filter((color) => !isAmong(color, unwanted));
  return left.length > 0 ? left : colors;
}

function isAmong(color: Color, others: readonly Color[]): boolean {
  return others.some((other) => distance(color, other) < ALIKE);
}

/** The tones that are nearest to most of the colours. */
function commonest<Name extends string>(
  palette: Readonly<Record<Name, Tones>>,
  colors: readonly Color[],
  otherwise: NoInfer<Name>,
): Name {
  const bases = (Object.keys(palette) as Name[]).map((name) => ({
    name,
    base: channels(palette[name][1]),
    votes: 0,
  }));
  for (const color of colors) {
    bases.reduce((a, b) => (distance(color, b.base) < distance(color, a.base) ? b : a)).votes += 1;
  }
  const winner = bases.reduce((a, b) => (b.votes > a.votes ? b : a));
  return winner.votes > 0 ? winner.name : otherwise;
}

function distance(first: Color, second: Color): number {
  return Math.hypot(...first.map((value, index) => value - (second[index] ?? 0)));
}
