const nclx = 0x6e636c78;
const xyz = 0x58595a20;

/** Whether a HEIC photo has the colours of Display P3, as those of iPhones have. */
export function isDisplayP3(photo: ArrayBuffer): boolean {
  const file = new DataView(photo);
  for (let at = 0; at + 12 <= file.byteLength; at++) {
    const name = file.getUint32(at);
    // The colours are given by their number, or by an ICC profile: its red is at x = 0.515.
    if (name === nclx && file.getUint16(at + 4) === 12) return true;
    if (name === xyz && file.getUint32(at + 8) >> 8 === 0x83) return true;
  }
  return false;
}

const brightest = 4095;
const light = Float32Array.from({ length: 256 }, (_, value) => {
  const share = value / 255;
  return brightest * (share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4);
});
const values = Uint8ClampedArray.from({ length: brightest + 1 }, (_, amount) => {
  const share = amount / brightest;
  return 255 * (share <= 0.0031308 ? share * 12.92 : 1.055 * share ** (1 / 2.4) - 0.055);
});
const valueAt = (amount: number) => values[Math.min(Math.max(Math.round(amount), 0), brightest)]!;

/** Converts pixels from Display P3 to sRGB, which Firefox can't do: it ignores their colour space. */
export function toSrgb(pixels: Uint8ClampedArray): void {
  for (let at = 0; at < pixels.length; at += 4) {
    const red = light[pixels[at]!]!;
    const green = light[pixels[at + 1]!]!;
    const blue = light[pixels[at + 2]!]!;
    pixels[at] = valueAt(1.22494 * red - 0.22494 * green);
    pixels[at + 1] = valueAt(1.04206 * green - 0.04206 * red);
    pixels[at + 2] = valueAt(1.09827 * blue - 0.07864 * green - 0.01964 * red);
  }
}
