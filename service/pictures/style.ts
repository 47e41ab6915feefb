import sharp from 'sharp';

/**
 * What a picture takes from its style pictures: their colours from top to bottom, and how strongly.
 */
export interface Style {
  readonly colors: readonly string[];
  readonly scale: number;
}

const BANDS = 3;

/** Each picture contributes the colours of its upper, middle and lower third. */
export async function styleOf(pictures: readonly Buffer[], scale: number): Promise<Style> {
  const colors = await Promise.all(pictures.map(bandColors));
  return { colors: colors.flat(), scale };
}

async function bandColors(picture: Buffer): Promise<readonly string[]> {
  const pixels = await sharp(picture)
    .flatten({ background: '#fff' })
    .toColourspace('srgb')
    .resize(1, BANDS, { fit: 'fill' })
    .raw()
    .toBuffer();
  return Array.from(
    { length: BANDS },
    (_, band) => `#${pixels.toString('hex', band * 3, band * 3 + 3)}`,
  );
}

/** A layer over the whole picture that changes its colours, but not its light. */
export function styleWash({ colors, scale }: Style): string {
  const stops = colors.map(
    (color, index) => `<stop offset="${index / (colors.length - 1)}" stop-color="${color}"/>`,
  );
  return `<linearGradient id="style" x2="0" y2="1">${stops.join('')}</linearGradient><rect width="100%" height="100%" fill="url(#style)" opacity="${Math.min(scale * 0.65, 1)}" style="mix-blend-mode:color"/>`;
}
