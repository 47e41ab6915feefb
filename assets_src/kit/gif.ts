import sharp from 'sharp';

/** Stands for "clear" while the frames are compared; no picture uses it. */
const key = [0, 255, 0] as const;

/**
 * An animation with clear surroundings; what is clear in its first frame stays so. The encoder
 * stores only what changes from frame to frame, but gives that up as soon as a frame has clear
 * pixels. So they are painted in a key colour, and the first frame is told afterwards that this
 * colour is clear: the later ones never touch it.
 */
export async function animatedGif(frames: readonly Buffer[], frameMs: number): Promise<Buffer> {
  const { width, height } = await sharp(frames[0]).metadata();
  const drawn = await Promise.all(
    frames.map((frame) => sharp(frame).ensureAlpha().raw().toBuffer()),
  );
  const strip = Buffer.concat(drawn.map((pixels) => keyed(pixels, drawn[0]!)));
  const raw = { width, height: height * frames.length, channels: 3 } as const;
  const fewColors = await sharp(strip, { raw })
    .png({ palette: true, colors: 128, dither: 0 })
    .toBuffer();
  const pixels = await sharp(fewColors).removeAlpha().raw().toBuffer();
  const gif = await sharp(pixels, { raw: { ...raw, pageHeight: height } })
    .gif({
      // A single number would count for the first frame only.
      delay: frames.map(() => frameMs),
      loop: 0,
      colors: 128,
      dither: 0,
      effort: 10,
      interFrameMaxError: 8,
    })
    .toBuffer();
  return clearKey(gif);
}

function keyed(pixels: Buffer, first: Buffer): Buffer {
  const opaque = Buffer.alloc((pixels.length / 4) * 3);
  for (let from = 0, to = 0; from < pixels.length; from += 4, to += 3) {
    if (first[from + 3]! < 128) opaque.set(key, to);
    else pixels.copy(opaque, to, from, from + 3);
  }
  return opaque;
}

/** Marks the key colour as clear in the first frame's control block. */
function clearKey(gif: Buffer): Buffer {
  const colorCount = 2 << (gif[10]! & 7);
  const distance = (index: number) =>
    key.reduce<number>((sum, channel, i) => sum + Math.abs(channel - gif[13 + index * 3 + i]!), 0);
  const index = Array.from({ length: colorCount }, (_, i) => i).reduce((best, i) =>
    distance(i) < distance(best) ? i : best,
  );
  const control = gif.indexOf(Buffer.from([0x21, 0xf9, 0x04]));
  gif[control + 3]! |= 1;
  gif[control + 6] = index;
  return gif;
}
