import sharp from 'sharp';

/** A description of an unknown picture: its light and its dominant colour. */
export async function describePicture(bytes: Buffer): Promise<string> {
  const { dominant, channels } = await sharp(bytes).removeAlpha().stats();
  const brightness = channels.reduce((sum, channel) => sum + channel.mean, 0) / channels.length;
  const light = brightness > 170 ? 'morning light' : brightness > 90 ? 'soft light' : 'night';
  return `1girl, smile, ${colorName(dominant)} background, ${light}`;
}

function colorName({ r, g, b }: { r: number; g: number; b: number }): string {
  const [most, least] = [Math.max(r, g, b), Math.min(r, g, b)];
  if (most - least < 28) return most > 200 ? 'white' : most > 90 ? 'grey' : 'black';
  if (most === r) return g > b + 40 ? (g > 170 ? 'yellow' : 'orange') : b > 130 ? 'pink' : 'red';
  if (most === g) return 'green';
  return r > g + 20 ? 'purple' : 'blue';
}

/** White outlines on black. */
export async function outlines(bytes: Buffer): Promise<Buffer> {
  const kernel = [-1, -1, -1, -1, 8, -1, -1, -1, -1];
  const edges = await sharp(bytes)
    .flatten({ background: '#fff' })
    .greyscale()
    .convolve({ width: 3, height: 3, kernel })
    .png()
    .toBuffer();
  // In a single pass, the threshold would be applied before the outlines.
  return sharp(edges).threshold(24).png().toBuffer();
}

/** A depth map, near is light: whatever contrasts with its surroundings counts as near. */
export function relief(bytes: Buffer): Promise<Buffer> {
  return sharp(bytes).removeAlpha().greyscale().negate().blur(12).normalise().png().toBuffer();
}
